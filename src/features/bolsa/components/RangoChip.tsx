/*
 * Draws a rank as a badge, with colours from a table and text from `etiquetaRango` unless the
 * caller gives its own.
 */
import { enTabla } from '@/shared/format/tabla';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { tone } from '@/shared/ui/theme/tokens';

import { etiquetaRango } from '../rules/rangos';

const RANGO_COLORS = {
  platinum: { background: '#0f172a', icon: 'zap' },
  gold: { background: '#d97706', icon: 'zap' },
  vip: { background: '#1d4ed8', icon: undefined },
} as const;

interface RangoChipProps {
  rango: string | null;
  plazoDias?: number | null;
  /** In place of the rank's name and the term. */
  label?: string;
}

/**
 * A null or unknown rank borrows the `vip` colours, while its text still comes from the rank as
 * given. An empty `label` counts as given.
 */
export const RangoChip = ({ rango, plazoDias, label }: RangoChipProps) => (
  <Insignia {...(enTabla(RANGO_COLORS, rango) ?? RANGO_COLORS.vip)} iconSize={12} color={tone.white}>
    {label ?? etiquetaRango(rango, plazoDias)}
  </Insignia>
);
