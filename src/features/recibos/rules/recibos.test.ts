/*
 * Checks the pure rules of receipts from tables of cases: buttons and link by state, token and
 * role, the summary, the shape of a token, and dates.
 */
import { formatPgFecha } from '@/shared/format/timestamp';

import { accionesDe, admiteEnlace } from './acciones';
import { tokenUsable } from './enlace';
import { fechaHoraRecibo } from './formato';
import { resumenDe } from './resumen';

// "borrador" stands for a state the rules do not name: it can be voided and deleted, but has no
// link. A role that is undefined still gets the buttons; only "colaborador" gets none.
test.each([
  ['pendiente', 'abc', 'empleado', true, ['anular', 'delete']],
  ['pendiente', null, 'empleado', false, ['anular', 'delete']],
  ['pendiente', 'abc', 'colaborador', true, []],
  ['firmado', 'abc', 'admin', false, ['reset', 'anular', 'delete']],
  ['firmado', null, undefined, false, ['reset', 'anular', 'delete']],
  ['anulado', 'abc', 'admin', false, ['delete']],
  ['borrador', 'abc', 'admin', false, ['anular', 'delete']],
])(
  'the buttons of a receipt that is %s, with token %s, for %s',
  (estado, token_firma, role, enlace, acciones) => {
    expect(admiteEnlace({ estado, token_firma })).toBe(enlace);
    expect(accionesDe({ estado }, role)).toEqual(acciones);
  },
);

test('the summary adds up every receipt, and counts two of the states', () => {
  expect(resumenDe([])).toEqual({ recibos: 0, total: 0, firmados: 0, pendientes: 0 });
  // 100 + 12.5 + 0 + 40 + 1 = 153.5: a null amount adds nothing, yet its receipt is counted.
  expect(
    resumenDe([
      { estado: 'firmado', importe: 100 },
      { estado: 'pendiente', importe: 12.5 },
      { estado: 'pendiente', importe: null },
      { estado: 'anulado', importe: 40 },
      { estado: 'borrador', importe: 1 },
    ]),
  ).toEqual({ recibos: 5, total: 153.5, firmados: 1, pendientes: 2 });
});

// The limits are 16 and 128 characters; six times 21 plus two makes exactly 128. The signs are
// added to 16 good characters, so length cannot be what fails them.
test.each([
  ['a'.repeat(15), false],
  ['a'.repeat(16), true],
  ['Az09_-'.repeat(21) + 'aa', true],
  ['a'.repeat(129), false],
  ...['.', '+', ' ', '/', 'ñ', '\n'].map((signo): [string, boolean] => ['a'.repeat(16) + signo, false]),
])('the token %j is usable: %s', (token, usable) => {
  expect(tokenUsable(token)).toBe(usable);
});

// The expected times are those of a zone one hour ahead of UTC in December: 23:30Z falls on the
// next day at 00:30.
test.each([
  ['2026-12-17', '17/12/2026', '17/12/2026'],
  ['2026-12-17 09:05:00+01', '17/12/2026', '17/12/2026, 09:05'],
  ['2026-12-17T23:30:00.000Z', '18/12/2026', '18/12/2026, 00:30'],
  ['ayer', '', ''],
  [null, '', ''],
])('the date %s', (texto, fecha, conHora) => {
  expect([formatPgFecha(texto), fechaHoraRecibo(texto)]).toEqual([fecha, conHora]);
});
