/*
 * Checks the calendar helpers on fixed days in the device's own time zone. Where a result depends
 * on today, the test passes it in, so no case changes with the day of the run.
 */
import {
  buildSemanas,
  dateDe,
  diaFuera,
  fechaAbreviada,
  fechaLegible,
  fechaNumerica,
  isoDe,
} from './calendario';

/**
 * One minute before midnight, so that a comparison of times instead of days would fail: 2026-01-05
 * at 00:00 must still read "Hoy".
 */
const HOY = new Date(2026, 0, 5, 23, 59);

test.each([
  [' 2026-03-01 ', '2026-03-01'],
  ['2024-02-29', '2024-02-29'],
  ['2026-02-29', null],
  ['2026-2-1', null],
  ['01/03/2026', null],
  ['2026-13-01', null],
  ['', null],
  // The days on which Madrid changes its clocks, and their neighbours.
  ['2026-03-29', '2026-03-29'],
  ['2026-03-30', '2026-03-30'],
  ['2026-10-25', '2026-10-25'],
  ['2026-10-26', '2026-10-26'],
])('%j is the day %s', (text, expected) => {
  const date = dateDe(text);
  // The way back through `isoDe` shows that the day did not slide; a refused text stays null.
  expect(date && isoDe(date)).toBe(expected);
  expect(date?.getHours() ?? 0).toBe(0);
});

test.each([
  ['2026-01-05', '05/01/2026', 'Hoy, 5 de enero'],
  ['2026-09-09', '09/09/2026', 'miércoles, 9 de septiembre de 2026'],
  ['mañana', 'mañana', 'mañana'],
])('%s is written as %s and as %s', (text, numeric, legible) => {
  expect(fechaNumerica(text)).toBe(numeric);
  expect(fechaLegible(text, HOY)).toBe(legible);
});

test('September has four letters in the short form', () => {
  expect(fechaAbreviada(new Date(2026, 8, 12))).toBe('sáb, 12 sept');
});

// Both bounds are themselves allowed, and an empty first day sets no bound.
test.each([
  ['2026-01-06', true, undefined, true],
  ['2026-01-05', true, '2026-01-05', false],
  ['2026-01-04', true, '2026-01-05', true],
  ['2026-01-06', false, '', false],
])('%s with today as the last day %s and %s as the first is out: %s', (text, maxHoy, minFecha, expected) => {
  expect(diaFuera(dateDe(text)!, HOY, maxHoy, minFecha)).toBe(expected);
});

// Months count from 0. February 2026 begins on a Sunday, so 6 empty cells and 28 days make 34
// cells, or 5 weeks; February 2021 begins on a Monday and fills exactly 4.
test.each([
  [2026, 1, 5, 6, 28],
  [2021, 1, 4, 0, 28],
  [2026, 2, 6, 6, 31],
  [2026, 9, 5, 3, 31],
])(
  'month %i-%i has %i weeks, begins after %i empty cells and has %i days',
  (year, month, weeks, before, days) => {
    const semanas = buildSemanas(year, month);
    expect(semanas).toHaveLength(weeks);
    expect(semanas[0]!.filter((cell) => !cell)).toHaveLength(before);
    expect(semanas.every((semana) => semana.length === 7)).toBe(true);
    const dates = semanas.flat().filter((cell) => cell !== null);
    expect(dates.map((date) => date.getDate())).toEqual(
      Array.from({ length: days }, (_day, index) => index + 1),
    );
    expect(dates.every((date) => date.getMonth() === month && date.getHours() === 0)).toBe(true);
  },
);
