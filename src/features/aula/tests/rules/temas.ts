import type { TemasCategoria } from '@/features/aula/base';

/** A topic of the question bank. */
export type TemaBanco = TemasCategoria['temas'][number];

/** Topics by exam block, blocks in alphabetical order, topics as they came. */
export function porBloque(temas: TemaBanco[]) {
  const bloques = new Map<string, TemaBanco[]>();
  for (const tema of temas) bloques.set(tema.bloque, [...(bloques.get(tema.bloque) ?? []), tema]);
  return [...bloques]
    .sort(([uno], [otro]) => uno.localeCompare(otro, 'es'))
    .map(([bloque, suyos]) => ({ bloque, data: suyos }));
}
