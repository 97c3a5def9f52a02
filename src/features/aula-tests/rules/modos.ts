import type { NombreIcono } from '@/shared/ui/Icono';

import { N_SIMULACRO } from './practicar';

interface Modo {
  titulo: string;
  texto: string;
  icon: NombreIcono;
  /** How the test is drawn; without it the student first picks a topic. */
  test?: { modo: string; n: number };
}

/** The ways to make a test, as the practice tab lists them. */
export const MODOS: Modo[] = [
  {
    titulo: 'Examen DGT',
    texto: '30 preguntas tipo examen oficial',
    icon: 'clipboard',
    test: { modo: 'examen_dgt', n: N_SIMULACRO },
  },
  { titulo: 'Test por temas', texto: 'Elige un tema dentro de cada bloque DGT', icon: 'list' },
  {
    titulo: 'Preguntas difíciles',
    texto: 'Las que más se fallan',
    icon: 'trending-up',
    test: { modo: 'dificultad', n: 20 },
  },
  {
    titulo: 'Test de fallos',
    texto: 'Las preguntas que TÚ has fallado',
    icon: 'x-circle',
    test: { modo: 'falladas', n: 20 },
  },
  {
    titulo: 'Repaso por evolución',
    texto: 'Las que estás a punto de olvidar',
    icon: 'repeat',
    test: { modo: 'evolucion', n: 20 },
  },
];
