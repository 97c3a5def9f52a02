import { signal } from '@/shared/ui/tokens';

/** In progress: spinners, main buttons, the ring of a course under way. */
export const AZUL_AULA = '#1e3a5f';
/** Done. */
export const VERDE_AULA = signal.good;
