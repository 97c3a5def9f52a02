/*
 * Turns an appointment's state into a coloured badge, taking wording and colours from
 * aspectoEstado.
 */
import { Insignia } from '@/shared/ui/basics/Insignia';

import { aspectoEstado } from '../../rules/citas/textos';

export function EstadoCitaBadge({ estado }: { estado: string }) {
  const { label, bg, fg } = aspectoEstado(estado);
  // A state without a label draws nothing rather than an empty coloured pill.
  return label ? (
    <Insignia color={fg} background={bg}>
      {label}
    </Insignia>
  ) : null;
}
