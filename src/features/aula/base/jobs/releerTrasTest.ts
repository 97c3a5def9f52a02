import { queryClient } from '@/shared/query/queryClient';

import { invalidarAprende } from '../queries';

/** A finished test changes how ready the student is and, when it counts for a course, what that says. */
export function releerTrasTest(deCurso: boolean) {
  void queryClient.invalidateQueries({ queryKey: ['aula', 'preparacion'] });
  if (deCurso) void invalidarAprende(queryClient);
}
