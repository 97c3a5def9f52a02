/*
 * Turns a state into a coloured badge. Both the colours and the words come from the rules in
 * `estados`, so a new state is described there and not here.
 */
import { Insignia } from '@/shared/ui/basics/Insignia';

import { etiquetaEstado, tinteEstado } from '../../rules/estados';

/** Names a document's review, payment or ledger state. */
export function EstadoChip({ estado, pequeno = false }: { estado: string; pequeno?: boolean }) {
  const { color, fondo } = tinteEstado(estado);
  return (
    <Insignia small={pequeno} color={color} background={fondo}>
      {etiquetaEstado(estado)}
    </Insignia>
  );
}
