import { signal, tone } from '@/shared/ui/theme/tokens';

/** In progress: spinners, main buttons, the ring of a course under way. */
export const AZUL_AULA = tone.navy;
/** Done. */
export const VERDE_AULA = signal.good;
