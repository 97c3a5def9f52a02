/*
 * Pins how timestamps are read, shown on the device's clock, moved by days and shown in a named
 * zone. The device's own clock enters most of the day and display tests, so their values hold only
 * where the process runs one hour ahead of UTC in winter and changes its clock on 29 March and 25
 * October 2026. The zone tests name a zone or use Madrid's, and hold on a device set to any other.
 */
import { formatDate, isoDe } from './calendario';
import { addDays, diferenciaEnDias, diasSemanaDe, generarRango28 } from './dias';
import { formatIsoConOffset, horaEscrita } from './horas';
import { formatPgFechaLarga, formatPgHora, parsePgIso, parsePgTimestamp, pgToDateKey } from './timestamp';
import { fechaClaveDePush, fechaHoraCortaMadrid, madridParts, partesEn } from './zonas';

test.each([
  ['2026-03-10 09:30:00+01', '2026-03-10T08:30:00.000Z'],
  ['2026-03-10T08:30:00.000Z', '2026-03-10T08:30:00.000Z'],
  ['2026-03-10T09:30:00+01:00', '2026-03-10T08:30:00.000Z'],
  ['2026-03-10 09:30:00.5-03', '2026-03-10T12:30:00.500Z'],
  ['2026-13-10 09:30:00+01', undefined],
  ['mañana', undefined],
  ['', undefined],
  [null, undefined],
])('the timestamp %j is %s', (text, iso) => {
  // The parser gives null for what it can't read, and `?.` turns that into the undefined of the
  // table. An offset of two digits counts as whole hours: 09:30 at -03 is 12:30 in UTC.
  expect(parsePgTimestamp(text)?.toISOString()).toBe(iso);
});

test("a timestamp is shown on the device's clock, and one that can't be read is not", () => {
  // Half an hour before midnight in UTC, so that the day has to move along with the hour.
  const tarde = '2026-03-10 23:30:00+00';
  expect([
    pgToDateKey(tarde),
    formatPgHora(tarde),
    formatPgFechaLarga(tarde),
    formatDate('2026-03-10T23:30Z'),
  ]).toEqual(['2026-03-11', '00:30', 'miércoles, 11 de marzo', '11/03/2026']);
  // Only the day key falls back on the text itself: its first ten characters come through, even
  // with a month 13.
  expect([
    pgToDateKey('2026-13-01 09:00'),
    formatPgHora(null),
    formatPgFechaLarga('x'),
    formatDate('x'),
  ]).toEqual(['2026-13-01', '—', '—', '']);
  expect(() => parsePgIso('x')).toThrow('Invalid PG timestamp: x');
  // The hour is taken as written and never converted, so -05:00 and +01 both leave 09:30.
  expect(
    ['2026-03-10T09:30:00-05:00', '2026-03-10 09:30:00+01', '09:30:00', '9:30'].map(horaEscrita),
  ).toEqual(['09:30', '09:30', '09:30', '9:30']);
});

test.each([
  ['begins', new Date(2026, 2, 28, 10), 23],
  ['ends', new Date(2026, 9, 24, 10), 25],
])('the day on which summer time %s is one day', (_cuando, sabado, horas) => {
  // A day is added on the calendar and not as 24 hours, so ten o'clock stays ten o'clock.
  const domingo = addDays(sabado, 1);
  expect([domingo.getHours(), (+domingo - +sabado) / 3_600_000]).toEqual([10, horas]);
  // These two days last 47 hours in March and 49 in October. Whole spans of 24 hours would make
  // one day of the 47.
  expect([
    diferenciaEnDias(sabado, addDays(sabado, 2)),
    diferenciaEnDias(addDays(sabado, 2), sabado),
  ]).toEqual([2, -2]);
  expect(diasSemanaDe(domingo, 7).map((dia) => [dia.getDay(), dia.getHours()])).toEqual(
    [1, 2, 3, 4, 5, 6, 0].map((dia) => [dia, 0]),
  );
});

test('a week starts on its Monday, and four weeks a week back', () => {
  // 15 March is a Sunday, day 0 for `getDay`, and still belongs to the week of Monday the 9th.
  expect([15, 16].map((dia) => isoDe(diasSemanaDe(new Date(2026, 2, dia), 5)[0]!))).toEqual([
    '2026-03-09',
    '2026-03-16',
  ]);
  const dias = generarRango28(new Date(2026, 2, 10)).map(isoDe);
  expect([dias[0], dias.at(-1)]).toEqual(['2026-03-03', '2026-03-30']);
});

// In October two instants an hour apart both read 2:30, so these parts can't be turned back into
// one instant.
test.each([
  ['2026-07-01T22:30Z', 'Europe/Madrid', '2026-07-02', 0, 30],
  ['2026-01-01T22:30Z', 'Europe/Madrid', '2026-01-01', 23, 30],
  ['2026-03-29T00:59Z', 'Europe/Madrid', '2026-03-29', 1, 59],
  ['2026-03-29T01:00Z', 'Europe/Madrid', '2026-03-29', 3, 0],
  ['2026-10-25T00:30Z', 'Europe/Madrid', '2026-10-25', 2, 30],
  ['2026-10-25T01:30Z', 'Europe/Madrid', '2026-10-25', 2, 30],
  ['2026-07-01T22:30Z', 'Atlantic/Canary', '2026-07-01', 23, 30],
])('%s in %s is %s %i:%i', (iso, zona, fecha, hora, minuto) => {
  expect(partesEn(new Date(iso), zona)).toEqual({ fecha, hora, minuto });
});

test("the school's clock names days and short dates, and refuses what is no date", () => {
  // The arrow is needed: `map` would hand its index to the second parameter, the separator.
  expect(['2026-07-01T22:30:00Z', '', 'x'].map((text) => fechaHoraCortaMadrid(text))).toEqual([
    '02/07 00:30',
    '',
    '',
  ]);
  expect(['2026-07-01', '2026-07-01T22:30:00Z', 5, '', 'x'].map(fechaClaveDePush)).toEqual([
    '2026-07-01',
    '2026-07-02',
    null,
    null,
    null,
  ]);
  expect(() => madridParts(new Date(NaN))).toThrow(RangeError);
});

// An offset is in minutes, and 0 is a given one, not a missing one. The row of -30 shows that the
// sign survives when the hours are zero, and the first that milliseconds are cut off, not rounded.
test.each([
  ['2026-03-10T08:30:05.900Z', undefined, '2026-03-10T09:30:05+01:00'],
  ['2026-07-01T22:30:00Z', undefined, '2026-07-02T00:30:00+02:00'],
  ['2026-10-25T00:30:00Z', undefined, '2026-10-25T02:30:00+02:00'],
  ['2026-10-25T01:30:00Z', undefined, '2026-10-25T02:30:00+01:00'],
  ['2026-03-10T08:30:00Z', 0, '2026-03-10T08:30:00+00:00'],
  ['2026-01-01T02:00:00Z', -330, '2025-12-31T20:30:00-05:30'],
  ['2026-01-01T02:00:00Z', -30, '2026-01-01T01:30:00-00:30'],
])('%s with the offset %s is written %s', (iso, offset, escrito) => {
  expect(formatIsoConOffset(new Date(iso), offset)).toBe(escrito);
});
