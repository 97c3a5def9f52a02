/*
 * Checks how a date gets its separators while it is typed, and how the finished text becomes a
 * day. Each typed case runs key by key and as one paste, and both must end the same.
 */
import { conSeparadores, diaEscrito } from './fechaEscrita';

/** What stands in a field after each key, as the field hands its text back. */
const teclear = (teclas: string, orden: Parameters<typeof conSeparadores>[1]) =>
  [...teclas].reduce((texto, tecla) => conSeparadores(texto + tecla, orden), '');

// With the year first, 15061986 passes through "1506-1" and "1506-198"; the last digit completes a
// year, so it turns into "15-06-1986" and then 1986-06-15.
test.each([
  ['15062026', 'DD/MM/AAAA', '15/06/2026'],
  ['15/06/2026', 'DD/MM/AAAA', '15/06/2026'],
  ['1/6/2026', 'DD/MM/AAAA', '1/6/2026'],
  ['14.5.2007', 'DD/MM/AAAA', '14.5.2007'],
  ['20260615', 'AAAA-MM-DD', '2026-06-15'],
  ['2026-06-15', 'AAAA-MM-DD', '2026-06-15'],
  ['20261315', 'AAAA-MM-DD', '2026-13-15'],
  ['15061986', 'AAAA-MM-DD', '1986-06-15'],
  ['20051990', 'AAAA-MM-DD', '1990-05-20'],
  ['15-06-1986', 'AAAA-MM-DD', '1986-06-15'],
  ['1/6/1986', 'AAAA-MM-DD', '1986-06-01'],
] as const)('%s typed as %s is %s', (teclas, orden, texto) => {
  expect(teclear(teclas, orden)).toBe(texto);
  expect(conSeparadores(teclas, orden)).toBe(texto);
});

test('a separator can be deleted', () => expect(conSeparadores('15/', 'DD/MM/AAAA').slice(0, -1)).toBe('15'));

// 19 could begin a year, but a hyphen follows it instead of two more digits, so 2005 is not split
// into day and month.
test('a month that is corrected digit by digit does not turn the date round', () =>
  expect(conSeparadores('2005-19-15', 'AAAA-MM-DD')).toBe('2005-19-15'));

// 31/04/2026 has the right shape, but its date rolls over to 1 May and no longer matches the text.
test.each([
  [' 29/02/2028 ', '2028-02-29'],
  ['01/06/2019', '2019-06-01'],
  ['29/02/2027', null],
  ['31/04/2026', null],
  ['00/04/2026', null],
  ['12/13/2026', null],
  ['1/6/2026', null],
  ['01-06-2026', null],
  ['', null],
])('"%s" is %s', (texto, fecha) => expect(diaEscrito(texto)).toBe(fecha));
