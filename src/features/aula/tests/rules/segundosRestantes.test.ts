/*
 * Checks the seconds left of an evaluation of ten questions at a fixed moment.
 */
import { segundosRestantes } from './segundosRestantes';

/**
 * This is 09:00 UTC. A start at 08:54:30 UTC is 330 seconds earlier, which leaves 570 of 900.
 */
const AHORA = Date.parse('2026-03-10T10:00:00+01:00');

test.each([
  ['opened five and a half minutes ago', { minutos: 15, inicio: '2026-03-10T08:54:30Z' }, 570],
  ['without a limit: a minute each', { minutos: null, inicio: null }, 600],
  ['with a limit of no minutes', { minutos: 0, inicio: null }, 1],
  ['out of time', { minutos: 15, inicio: '2026-03-09T08:00:00Z' }, 1],
  ['opened by a clock that is ahead', { minutos: 15, inicio: '2026-03-10T09:05:00Z' }, 900],
  ['with an unreadable start', { minutos: 15, inicio: 'ayer' }, 900],
])('an evaluation %s', (_, tiempo, segundos) => {
  expect(segundosRestantes({ ...tiempo, preguntas: 10 }, AHORA)).toBe(segundos);
});
