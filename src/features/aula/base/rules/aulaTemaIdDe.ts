import type { TemaCurso } from '../services/aprende';

/** The topic of the question bank behind a topic of a course. */
export function aulaTemaIdDe(tema: Pick<TemaCurso, 'aula_tema_id' | 'piezas'>): number | null {
  if (tema.aula_tema_id) return tema.aula_tema_id;
  for (const pieza of tema.piezas) {
    const primero = pieza.config?.tema_ids?.[0];
    if (typeof primero === 'number') return primero;
  }
  return null;
}
