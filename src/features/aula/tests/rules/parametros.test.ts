/*
 * Checks how the route parameters of the player become a requested test, and which title that test
 * gets.
 */
import { testPedido, tituloTest } from './parametros';

// Only the listed fields are compared. A count or topic of zero is dropped like one that is
// missing, and a course counts as origin only together with its topic, which is `temaCurso` in a
// practice test but `tema` in an evaluation.
test.each([
  ['nothing but a category', { categoria: '2' }, { modo: 'aleatorio', categoria: 2, n: undefined }],
  ['a count of zero', { categoria: '2', n: '0', tema: '0' }, { n: undefined, tema: undefined }],
  ['a count that is no number', { categoria: '2', n: 'veinte' }, { n: undefined }],
  [
    'a category that is no number',
    { categoria: 'B', modo: 'falladas' },
    { categoria: null, modo: 'falladas' },
  ],
  [
    'a question piece of a course topic',
    { categoria: '2', modo: 'tematico', tema: '40', n: '20', curso: '7', temaCurso: '71' },
    { tema: 40, origen: { curso: 7, tema: 71, categoria: 2 } },
  ],
  ['a course without its topic', { categoria: '2', tema: '40', curso: '7' }, { tema: 40, origen: null }],
  [
    'an evaluation',
    { testId: '900', curso: '7', tema: '71' },
    { clase: 'evaluacion', testId: 900, origen: { curso: 7, tema: 71, categoria: null } },
  ],
  ['a test id that is no number', { testId: 'nuevo', categoria: '2' }, { clase: 'practica' }],
])('the player opened with %s', (_, parametros, pedido) => {
  expect(testPedido(parametros)).toMatchObject(pedido);
});

// A test id outweighs the mode, and "toString" must not find an inherited property instead of a
// title.
test.each([
  [{ testId: '900', modo: 'falladas' }, 'Evaluación del tema'],
  [{}, 'Test aleatorio'],
  [{ modo: 'examen_dgt' }, 'Examen DGT'],
  [{ modo: 'toString' }, 'Test'],
])('%j is titled "%s"', (parametros, titulo) => {
  expect(tituloTest(testPedido(parametros))).toBe(titulo);
});
