import type { NombreIcono } from '@/shared/ui/basics/Icono';

import { N_SIMULACRO } from './practicar';

interface Modo {
  label: string;
  sub: string;
  icon: NombreIcono;
  /** How the test is drawn; without it the student first picks a topic. */
  test?: { modo: string; n: number };
}

/** The ways to make a test, as the practice tab lists them. */
export const MODOS: Modo[] = [
  {
    label: 'Examen DGT',
    sub: '30 preguntas tipo examen oficial',
    icon: 'clipboard',
    test: { modo: 'examen_dgt', n: N_SIMULACRO },
  },
  { label: 'Test por temas', sub: 'Elige un tema dentro de cada bloque DGT', icon: 'list' },
  {
    label: 'Preguntas difíciles',
    sub: 'Las que más se fallan',
    icon: 'trending-up',
    test: { modo: 'dificultad', n: 20 },
  },
  {
    label: 'Test de fallos',
    sub: 'Las preguntas que TÚ has fallado',
    icon: 'x-circle',
    test: { modo: 'falladas', n: 20 },
  },
  {
    label: 'Repaso por evolución',
    sub: 'Las que estás a punto de olvidar',
    icon: 'repeat',
    test: { modo: 'evolucion', n: 20 },
  },
];
