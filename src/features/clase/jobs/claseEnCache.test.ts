/*
 * Seeds the shared query cache with three agenda ranges that disagree about class 7, then checks
 * which one claseEnCache picks before and after an invalidation.
 */
import { AGENDA_KEY, invalidarAgenda } from '@/features/agenda';
import { queryClient } from '@/shared/query/queryClient';

import { claseEnCache } from './claseEnCache';

const leida = (rango: string, estado: string, updatedAt: number) =>
  queryClient.setQueryData([...AGENDA_KEY, rango], { clases: [{ id: 7, estado }] }, { updatedAt });

afterEach(() => queryClient.clear());

test('the newest answer holds, and none that a write has outdated and nobody reads', () => {
  leida('semana', 'planificada', 1);
  leida('mes', 'confirmada', 3);
  // Written last yet older than the month's answer, so order of insertion can't decide.
  leida('hoy', 'planificada', 2);
  expect(claseEnCache(7).clase?.estado).toBe('confirmada');

  invalidarAgenda();
  expect(claseEnCache(7).clase).toBeUndefined();
});
