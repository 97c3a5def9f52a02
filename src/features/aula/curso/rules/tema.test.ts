/*
 * Tests the rules that turn a topic into rows, a length into text and an attempt into a sentence.
 * Small builders make topics with just the fields that matter.
 */
import type { PiezaTema, TemaCurso } from '@/features/aula/base/services/aprende';

import { duracion, pasosDe, ultimoIntento } from './tema';

/**
 * Without config a theory piece has no mazos and so gives no row, and a questions piece falls back
 * on the default number.
 */
const pieza = (id: number, tipo: string, config?: object) =>
  ({ id, tipo, hecha: false, config, ultimo_test: null }) as PiezaTema;
const tema = (...piezas: PiezaTema[]): TemaCurso => ({
  id: 5,
  nombre: 'Señales',
  aprendido: false,
  tiene_evaluacion: false,
  aula_tema_id: 14,
  piezas,
  contenidos: [],
});
/**
 * Puts in parentheses the steps whose destino is null, so one list of strings shows the order and
 * also what can be opened.
 */
const labels = (...args: Parameters<typeof pasosDe>) =>
  pasosDe(...args).map(({ label, destino }) => (destino ? label : `(${label})`));

// The pieces come in another order on purpose. Piece 5 gives two rows for its two mazos, piece 6
// gives none, and evaluacion and juego are not rows at all.
it('puts the steps in their order, a row for each part of the theory', () => {
  const suyo = tema(
    pieza(1, 'evaluacion'),
    pieza(2, 'flashcards'),
    pieza(3, 'juego'),
    pieza(4, 'preguntas'),
    pieza(5, 'teoria', { mazos: [7, 8] }),
    pieza(6, 'teoria'),
  );
  expect(labels(suyo, { cursoId: 3, categoria: 1 })).toEqual([
    'Teoría (parte 1)',
    'Teoría (parte 2)',
    'Preguntas',
    'Flashcards',
  ]);
});

it('opens questions only with a category and a topic of the bank, cards with a category', () => {
  const suyo = tema(pieza(1, 'preguntas'), pieza(2, 'flashcards'));
  expect(labels(suyo, { cursoId: 3, categoria: null })).toEqual(['(Preguntas)', '(Flashcards)']);
  // A topic id of 0 counts as having no topic in the bank: the questions lose their destination,
  // the cards keep theirs.
  const sinBanco = { ...suyo, aula_tema_id: 0 };
  expect(labels(sinBanco, { cursoId: 3, categoria: 1 })).toEqual(['(Preguntas)', 'Flashcards']);
  expect(pasosDe(suyo, { cursoId: 3, categoria: 1 })[0]!.destino).toMatchObject({
    params: { tema: '14', n: '20', curso: '3', temaCurso: '5' },
  });
});

// Rounding comes before the split into minutes, so 59.6 becomes 60 seconds and reads 1:00.
it.each([
  [125, '2:05'],
  [59.6, '1:00'],
  [0, null],
  [undefined, null],
])('writes %s seconds as %s', (segundos, texto) => expect(duracion(segundos)).toBe(texto));

// A null result reads as "no apto", and a count of 0 is left out.
it.each([
  ['apto', 1, 'Último intento: apto · 9/10 · 1 intento'],
  ['no_apto', 3, 'Último intento: no apto · 9/10 · 3 intentos'],
  [null, 0, 'Último intento: no apto · 9/10'],
])('tells of an attempt that ended "%s"', (resultado, intentos, texto) =>
  expect(ultimoIntento({ resultado, intentos, aciertos: 9, num_preguntas: 10 })).toBe(texto),
);
