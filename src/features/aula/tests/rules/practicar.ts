/*
 * Works out what the practice entries show, where they lead and how they are grouped by course.
 * Everything hangs on the `clave` of an entry: one that is unknown here still gets a card, with
 * the key as its title if it brings none, but no destination.
 */
import type { Href } from 'expo-router';

import type { EntradaPracticar } from '@/features/aula/base';

/** Questions of an exam simulation, and of a test of failed questions. */
export const N_SIMULACRO = 30;
export const N_FALLADAS = 20;

export interface CursoPracticar {
  id: number;
  nombre: string;
  aula_categoria_id: number | null;
}

/**
 * Used when an entry brings no title of its own.
 */
export const TITULO_PRACTICAR = new Map([
  ['simulacro', 'Simulacro de examen'],
  ['falladas', 'Tus falladas'],
  ['repaso', 'Repaso de hoy'],
  ['liga', 'Liga'],
]);

export const ACCION_PRACTICAR = new Map([
  ['simulacro', 'Empezar'],
  ['falladas', 'Repasar'],
  ['repaso', 'Estudiar'],
  ['liga', 'Ver'],
]);

/**
 * Numbers travel as text, and an undefined topic is left out altogether rather than written as
 * "undefined".
 */
export const destinoTest = (categoria: number, modo: string, n: number, tema?: number): Href => ({
  pathname: '/(app)/(alumno)/test/player',
  params: {
    categoria: String(categoria),
    modo,
    n: String(n),
    ...(tema !== undefined && { tema: String(tema) }),
  },
});

/** Where a practice entry leads; null when it leads nowhere. */
export function destinoPracticar(
  { clave }: EntradaPracticar,
  categoria: number | null | undefined,
): Href | null {
  // Comes before the category check because this destination needs no category.
  if (clave === 'liga') return '/(app)/(alumno)/(tabs)/perfil';
  // isFinite is false for null, undefined and NaN, which is what makes the non-null assertions
  // below hold.
  if (!Number.isFinite(categoria) || categoria! <= 0) return null;
  switch (clave) {
    case 'simulacro':
      return destinoTest(categoria!, 'examen_dgt', N_SIMULACRO);
    case 'falladas':
      return destinoTest(categoria!, 'falladas', N_FALLADAS);
    case 'repaso':
      return { pathname: '/(app)/(alumno)/flashcards/[deckId]', params: { deckId: String(categoria) } };
    default:
      return null;
  }
}

/**
 * Turns blank text into null, so that `??` can move on to the next choice; other text is returned
 * untrimmed.
 */
const escrito = (texto: string | null | undefined) => (texto?.trim() ? texto : null);

/** What the card of an entry shows and says aloud. */
export function tarjetaPracticar(entrada: EntradaPracticar) {
  const titulo = escrito(entrada.titulo) ?? TITULO_PRACTICAR.get(entrada.clave) ?? entrada.clave;
  const cifra = escrito(entrada.cifra) ?? '—';
  const accion = ACCION_PRACTICAR.get(entrada.clave) ?? 'Abrir';
  // The dash is only for the eye; a card without a figure reads "Tus falladas: sin datos.
  // Repasar".
  return { titulo, cifra, accion, etiqueta: `${titulo}: ${cifra === '—' ? 'sin datos' : cifra}. ${accion}` };
}

/** The entries by course, courses in the order in which they first appear. */
export function porCurso(entradas: EntradaPracticar[], cursos: CursoPracticar[]) {
  // A Map keeps the order of first insertion, which gives the order of the courses.
  const grupos = new Map<number, EntradaPracticar[]>();
  for (const entrada of entradas) {
    grupos.set(entrada.curso_id, [...(grupos.get(entrada.curso_id) ?? []), entrada]);
  }
  return [...grupos].map(([id, suyas]) => ({
    id,
    curso: cursos.find((curso) => curso.id === id) ?? null,
    entradas: suyas,
  }));
}
