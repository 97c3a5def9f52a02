/*
 * Checks the pure rules of the messages in tables: archiving, names, dates, swipes and what a
 * reply sends. Rules that depend on the present take it as an argument, so `AHORA` stands in for
 * the clock and nothing is mocked.
 */
import { idsParaAutoArchivar } from './autoArchivo';
import { completaAccion, empiezaDeslizar } from './deslizar';
import { envioDe } from './envio';
import { etiquetaClase, horaCorta } from './fechas';
import { nombreApellido } from './nombreApellido';

const AHORA = Date.parse('2026-03-10T10:00:00+01:00');

// The limit is `AHORA` less 15 days, 10:00 on 23 February at +01. The comparison is strict: that
// instant stays, and a millisecond earlier goes. A time that cannot be read must never count as
// old.
test.each([
  ['read, and silent for exactly 15 days', 0, '2026-02-23 10:00:00+01', false],
  ['read, and silent for a millisecond more', 0, '2026-02-23 09:59:59.999+01', true],
  ['the same instant in another offset', 0, '2026-02-23 09:00:00+00', false],
  ['a year old, but unread', 1, '2025-03-10 10:00:00+01', false],
  ['without a time', 0, null, false],
  ['with a time that is none', 0, 'ayer', false],
])('due for the archive: %s', (_caso, no_leidos, ultimo_at, vencida) => {
  const ids = idsParaAutoArchivar([{ alumno_persona_id: 7, no_leidos, ultimo_at }], AHORA);
  expect(ids).toEqual(vencida ? [7] : []);
});

test.each([
  ['LUCÍA MARÍN SOTO', 'Lucía Marín'],
  ['  ángel \t de la rosa', 'Ángel De'],
  ['HUGO', 'Hugo'],
  ['   ', 'Alumno'],
  [null, 'Alumno'],
])('%j is shown as %s', (nombre, corto) => expect(nombreApellido(nombre)).toBe(corto));

// The hours expected here need a device clock one hour ahead of UTC on these dates, as in Madrid:
// 23:05 UTC on the 9th is 00:05 on the 10th, which is the day of `AHORA`.
test.each([
  ['2026-03-09 23:05:00+00', '00:05', 'Clase del 10/03 · 00:05'],
  ['2026-03-09 23:59:00+01', '09/03', 'Clase del 09/03 · 23:59'],
  ['pronto', '', 'Ver clase'],
  [null, '', 'Ver clase'],
])('%s reads %j in a row and %j on a chip', (text, enFila, enChip) => {
  expect([horaCorta(text, AHORA), etiquetaClase(text)]).toEqual([enFila, enChip]);
});

// The pairs sit on the edges: -8 does not take the row and -9 does; -64 takes it without running
// the action.
test.each([
  [-9, 0, true, false],
  [-8, 0, false, false],
  [-20, 30, false, false],
  [70, 0, false, false],
  [-64, 5, true, false],
  [-70, -5, true, true],
])('a finger at %d, %d takes the row: %s, and runs its action: %s', (dx, dy, toma, completa) => {
  expect([empiezaDeslizar(dx, dy), completaAccion(dx)]).toEqual([toma, completa]);
});

describe('what a press sends', () => {
  // Same text as `nuevo`, but another class and id, so the result tells whether the old reply went
  // out again or a new one was made.
  const perdido = { texto: 'Hola', claseId: 1, clientMsgId: 'viejo' };
  const nuevo = { texto: 'Hola', claseId: 2, clientMsgId: 'nuevo' };
  test.each([
    ["the last message's class", 'Hola', [1, 2], null, nuevo],
    ['nothing when only earlier messages have a class', 'Hola', [1, null], null, null],
    ['nothing in an empty thread', 'Hola', [], null, null],
    ['an unconfirmed reply as it was, though the thread went on', 'Hola', [1, 2], perdido, perdido],
    ['another text as a new reply', 'Adiós', [1, 2], perdido, { ...nuevo, texto: 'Adiós' }],
  ])('%s', (_caso, texto, clases, sinConfirmar, envio) => {
    const mensajes = clases.map((clase_id) => ({ clase_id }));
    expect(envioDe(texto, mensajes, sinConfirmar, 'nuevo')).toEqual(envio);
  });
});
