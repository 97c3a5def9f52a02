/*
 * Shows the state of a receipt as a coloured badge, with the colours looked up by the state's
 * name.
 */
import { enTabla } from '@/shared/format/tabla';
import { capitalizeFirst } from '@/shared/format/texto';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { slate, tone } from '@/shared/ui/theme/tokens';

const COLORES = {
  firmado: { background: tone.successSoft, color: tone.success },
  pendiente: { background: tone.warningSoft, color: tone.warning },
  anulado: { background: tone.dangerSoft, color: '#991b1b' },
};

/**
 * The state is a plain string, so one that the table lacks gets neutral greys instead of breaking
 * the badge.
 */
const getEstadoStyle = (estado: string) =>
  enTabla(COLORES, estado) ?? { background: slate[100], color: slate[500] };

/**
 * An empty state draws nothing, not an empty badge.
 */
export const EstadoRecibo = ({ estado }: { estado: string }) =>
  estado ? <Insignia {...getEstadoStyle(estado)}>{capitalizeFirst(estado)}</Insignia> : null;
