import { enZona } from './zona';

test.each([
  // The clock jumps from two to three, and goes back from three to two.
  ['2026-03-29T00:59:00Z', 'Europe/Madrid', '2026-03-29', '01:59'],
  ['2026-03-29T01:00:00Z', 'Europe/Madrid', '2026-03-29', '03:00'],
  ['2026-10-25T00:30:00Z', 'Europe/Madrid', '2026-10-25', '02:30'],
  ['2026-10-25T01:30:00Z', 'Europe/Madrid', '2026-10-25', '02:30'],
  ['2026-12-31T23:00:00Z', 'Europe/Madrid', '2027-01-01', '00:00'],
  ['2026-12-31T23:00:00Z', 'Atlantic/Canary', '2026-12-31', '23:00'],
])('%s in %s is %s, %s', (moment, zone, dia, hora) => {
  expect(enZona(new Date(moment), zone)).toEqual({ dia, hora });
});
