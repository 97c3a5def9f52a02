import { KovriColors } from '@/shared/ui/KovriColors';

/** How well a card was known. */
export const GRADE_OPCIONES = [
  { grade: 1, label: 'Otra vez', color: '#dc2626' },
  { grade: 2, label: 'Difícil', color: '#f59e0b' },
  { grade: 3, label: 'Bien', color: '#16a34a' },
  { grade: 4, label: 'Fácil', color: KovriColors.blue },
];
