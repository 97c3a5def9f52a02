/*
 * Runs lists of steps through avanzar, each from the same fresh attempt, and compares the fields
 * that matter to the case. A second table checks how an answer is judged and how the three options
 * are then marked. No store, clock or sender is involved, since the rules are pure functions.
 */
import { acierta, marcaDe } from './correccion';
import { avanzar, empezar, type Intento, type Paso, type Pregunta } from './intento';

/**
 * The option at index 1 is the right one in every question.
 */
const pregunta = (id: number): Pregunta => ({
  id,
  orden: id,
  enunciado: `¿${id}?`,
  imagen: null,
  opciones: ['a', 'b', 'c'].map((texto, i) => ({ texto, esCorrecta: i === 1 })),
  explicacion: null,
});
/**
 * All cases share this attempt, which works because avanzar returns a new object instead of
 * changing the one it gets.
 */
const test3 = empezar({ preguntas: [1, 2, 3].map(pregunta), respuestas: [null, null, null], segundos: 2 });
/**
 * Without steps the result would be test3 itself; otherwise each step is applied to what the one
 * before it left.
 */
const tras = (...pasos: Paso[]) => pasos.reduce(avanzar, test3);
const RESULTADO = { aciertos: 1, total: 3, superado: false, yaRegistrado: false };

// The last column names only the fields to compare. In the case about leading past the last
// question, the step to 2 is taken, while 3 and -1 are no indexes of a list of three, so the
// current question stays 2.
test.each<[string, Paso[], Partial<Intento>]>([
  [
    'an answer can be changed, also after correcting',
    [{ tipo: 'responder', opcion: 0 }, { tipo: 'corregir' }, { tipo: 'responder', opcion: 1 }],
    { respuestas: [1, null, null], corregidas: [0] },
  ],
  [
    'no step leads past the last question',
    [
      { tipo: 'ir', a: 2 },
      { tipo: 'ir', a: 3 },
      { tipo: 'ir', a: -1 },
    ],
    { actual: 2 },
  ],
  [
    'the seconds end at none',
    [{ tipo: 'segundo' }, { tipo: 'segundo' }, { tipo: 'segundo' }],
    { segundos: 0 },
  ],
  [
    'nothing changes while the test is being finished',
    [{ tipo: 'finalizar' }, { tipo: 'responder', opcion: 1 }, { tipo: 'segundo' }, { tipo: 'ir', a: 1 }],
    { fase: 'finishing', respuestas: [null, null, null], segundos: 2, actual: 0 },
  ],
  [
    'one unsaved answer leads back to the questions',
    [{ tipo: 'finalizar' }, { tipo: 'sinGuardar', cuantas: 1 }],
    {
      fase: 'playing',
      aviso: 'No se pudo guardar 1 respuesta. Comprueba la conexión y vuelve a pulsar Finalizar.',
    },
  ],
  [
    'several unsaved answers',
    [{ tipo: 'finalizar' }, { tipo: 'sinGuardar', cuantas: 3 }],
    { aviso: 'No se pudieron guardar 3 respuestas. Comprueba la conexión y vuelve a pulsar Finalizar.' },
  ],
  [
    'the next answer takes the warning away',
    [{ tipo: 'finalizar' }, { tipo: 'sinGuardar', cuantas: 1 }, { tipo: 'responder', opcion: 2 }],
    { aviso: null },
  ],
  [
    'a failed finish keeps the answers and can be repeated',
    [
      { tipo: 'responder', opcion: 1 },
      { tipo: 'finalizar' },
      { tipo: 'fallo', texto: 'No.' },
      { tipo: 'finalizar' },
    ],
    { fase: 'finishing', error: null, respuestas: [1, null, null] },
  ],
  [
    'a result is final',
    [
      { tipo: 'finalizar' },
      { tipo: 'terminado', resultado: RESULTADO, correccion: null },
      { tipo: 'finalizar' },
    ],
    { fase: 'result', resultado: RESULTADO, preguntas: test3.preguntas },
  ],
])('%s', (_, pasos, intento) => {
  expect(tras(...pasos)).toMatchObject(intento);
});

// Columns: chosen option, whether it is right, and the marks of options 0, 1 and 2. Answer 2 is
// wrong, so option 2 is marked as failed while option 1 is still shown as correct; without an
// answer only option 1 is marked.
test.each([
  [1, true, [null, 'correcta', null]],
  [2, false, [null, 'correcta', 'fallada']],
  [null, false, [null, 'correcta', null]],
])('answer %s is right: %s', (respuesta, bien, marcas) => {
  expect(acierta(pregunta(1), respuesta)).toBe(bien);
  expect([0, 1, 2].map((opcion) => marcaDe(pregunta(1), respuesta, opcion))).toEqual(marcas);
});
