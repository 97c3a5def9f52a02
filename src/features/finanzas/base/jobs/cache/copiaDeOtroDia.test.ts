/*
 * Checks which stored list may stand in for one that runs until today. The clock is fixed at 12
 * March 2026, and each entry holds as its data the day on which it was read. That day and the
 * `hasta` in its key are set apart, since the choice depends on both.
 */
import { queryClient } from '@/shared/query/queryClient';

import { copiaDeOtroDia } from './copiaDeOtroDia';

const clave = (hasta: string, { empresa = 'FARO', ...filtros }: Record<string, string> = {}) => [
  'finance',
  'ventas',
  empresa,
  { desde: '2026-01-01', hasta, limit: 30, ...filtros },
];
const guardar = (queryKey: unknown[], dia: string) =>
  queryClient.setQueryData(queryKey, dia, { updatedAt: Date.parse(`${dia}T12:00:00Z`) });

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-03-12T09:00:00Z') }));
afterEach(() => {
  queryClient.clear();
  jest.useRealTimers();
});

test('a list until today begins with the newest of the days before', () => {
  // Stored out of order, so that the newest wins by its age and not by its place in the cache.
  for (const dia of ['2026-03-09', '2026-03-11', '2026-03-10']) guardar(clave(dia), dia);
  expect(copiaDeOtroDia(clave('2026-03-12'))?.data).toBe('2026-03-11');
});

test('a copy that was handed on to yesterday serves today too, with its own age', () => {
  guardar(clave('2026-03-11'), '2026-03-10');
  expect(copiaDeOtroDia(clave('2026-03-12'))?.dataUpdatedAt).toBe(Date.parse('2026-03-10T12:00:00Z'));
});

// In the fourth row the range ended on 31 January but was read on 11 March, so it was already
// complete. In the last, the list asked for does not end today, which rules out any copy.
test.each([
  ['another company', clave('2026-03-11', { empresa: 'NORTE' }), '2026-03-12'],
  ['another filter', clave('2026-03-11', { q: 'soto' }), '2026-03-12'],
  ['another period', clave('2026-03-11', { desde: '2026-03-01' }), '2026-03-12'],
  ['a range that had ended when it was read', clave('2026-01-31'), '2026-03-12'],
  ['a list until its day, for a range that has ended', clave('2026-03-11'), '2026-01-31'],
])('%s is no copy', (_, guardada, hasta) => {
  guardar(guardada, '2026-03-11');
  expect(copiaDeOtroDia(clave(hasta))).toBeUndefined();
});
