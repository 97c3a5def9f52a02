/*
 * Shows a contract's state as a coloured badge, or nothing at all when `chipEstadoContrato` gives
 * it no label.
 */
import { Insignia } from '@/shared/ui/basics/Insignia';

import { chipEstadoContrato } from '../rules/contratos';

export function EstadoContratoChip({ estado }: { estado: string }) {
  const { bg, fg, label } = chipEstadoContrato(estado);
  return label ? (
    <Insignia color={fg} background={bg}>
      {label}
    </Insignia>
  ) : null;
}
