/*
 * Checks the countdown text and progress of a deadline, and the day until which a closed warning
 * stays hidden.
 */
import { cuentaAtras, ocultoHastaAlCerrar, progresoVencimiento } from './vencimientos';

// Progress runs over the last 365 days and stays between 0 and 1: 73 days left give 1 - 73/365 =
// 0.8.
test.each([
  [400, false, 'en 400 días', 0],
  [73, false, 'en 73 días', 0.8],
  [1, false, 'en 1 día', 364 / 365],
  [0, true, 'hoy', 1],
  [-1, true, 'vencida hace 1 día', 1],
  [-3, false, 'vencido hace 3 días', 1],
  [null, false, 'sin datos', 0],
])('%s days left', (dias, femenino, texto, progreso) => {
  expect([cuentaAtras(dias, femenino), progresoVencimiento(dias)]).toEqual([texto, progreso]);
});

// The earlier of today plus 7 days and the deadline minus 7 wins: 17 against 13 March gives the
// 13th. In the last week that day is already past.
test.each([
  ['a week', '2026-03-10', '2026-03-29', '2026-03-17'],
  ['until a week before the deadline', '2026-03-10', '2026-03-20', '2026-03-13'],
  ['not at all in the last week', '2026-03-10', '2026-03-15', '2026-03-08'],
  ['across a leap day', '2028-02-25', '2028-03-24', '2028-03-03'],
  ['across the end of the year', '2026-12-28', '2027-01-25', '2027-01-04'],
  ['across the end of summer time', '2026-10-20', '2026-11-18', '2026-10-27'],
  ['for a deadline with a time', '2026-03-10', '2026-03-20T00:00:00.000Z', '2026-03-13'],
])('a closed warning is hidden %s', (_caso, hoy, vencimiento, hasta) => {
  expect(ocultoHastaAlCerrar(hoy, vencimiento)).toBe(hasta);
});
