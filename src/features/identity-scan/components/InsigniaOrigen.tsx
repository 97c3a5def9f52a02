import { enTabla } from '@/shared/format/tabla';
import { Insignia } from '@/shared/ui/basics/Insignia';

import { ORIGENES } from '../rules/origenes';

/** How a document was read, in the colour of that way. One that this version does not know counts as typed. */
export function InsigniaOrigen({ origen, texto }: { origen: string; texto?: string }) {
  const { icono, color, etiqueta } = enTabla(ORIGENES, origen) ?? ORIGENES.manual;
  return (
    <Insignia icon={icono} color={color} background={`${color}20`}>
      {texto ?? etiqueta}
    </Insignia>
  );
}
