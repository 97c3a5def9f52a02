import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { signal } from '@/shared/ui/theme/tokens';

/** How well a card was known. */
export const GRADE_OPCIONES = [
  { grade: 1, label: 'Otra vez', color: signal.bad },
  { grade: 2, label: 'Difícil', color: signal.fair },
  { grade: 3, label: 'Bien', color: signal.good },
  { grade: 4, label: 'Fácil', color: KovriColors.blue },
];
