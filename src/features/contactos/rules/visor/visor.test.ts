/*
 * Puts one table of swipes through both the imported classifier and the one built from its source
 * text, so the two must agree on every row. A second table checks which texts the message reader
 * takes.
 */
import { clasificarGesto, JS_CLASIFICAR_GESTO } from './gesto';
import { leerMensajeVisor } from './leerMensajeVisor';

const enLaPagina = new Function(
  `${JS_CLASIFICAR_GESTO}; return clasificarGesto;`,
)() as typeof clasificarGesto;

describe.each([
  ['the app', clasificarGesto],
  ['the page', enLaPagina],
])('a swipe, as %s reads it', (_, clasificar) => {
  // The rows sit on the edges: 599 passes and 600 does not, 1.05 passes and 1.06 does not, and a
  // tie of 80 and -80 is no gesture.
  test.each<[Parameters<typeof clasificarGesto>, string | null]>([
    [[-80, 10, 200, 1], 'siguiente'],
    [[60, 0, 599, 1.05], 'anterior'],
    [[10, -80, 0, 1, 1], 'cerrar'],
    [[-70, 71, 200, 1], 'cerrar'],
    [[-59, 0, 200, 1], null],
    [[80, -80, 200, 1], null],
    [[-80, 0, 600, 1], null],
    [[-80, 0, -1, 1], null],
    [[-80, 0, 200, 1.06], null],
    [[-80, 0, 200, NaN], null],
    [[-80, 0, 200, 1, 2], null],
  ])('%j is %s', (movimiento, gesto) => expect(clasificar(...movimiento)).toBe(gesto));
});

// A missing `arriba` reads as false. The text `null` parses as JSON but is no object, and `{` does
// not parse; both give null instead of throwing.
test.each([
  ['fallo', { tipo: 'fallo' }],
  ['{"tipo":"gesto","gesto":"cerrar","arriba":true}', { tipo: 'gesto', gesto: 'cerrar', arriba: true }],
  ['{"tipo":"gesto","gesto":"anterior"}', { tipo: 'gesto', gesto: 'anterior', arriba: false }],
  ['{"tipo":"gesto","gesto":"borrar"}', null],
  ['null', null],
  ['{', null],
])('the message %s', (texto, mensaje) => expect(leerMensajeVisor(texto)).toEqual(mensaje));
