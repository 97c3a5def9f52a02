import { type Agenda, AGENDA_KEY } from '@/features/agenda';
import { queryClient } from '@/shared/query/queryClient';

/** A class as the newest cached agenda has it. An answer that a write has outdated counts only while a screen reads it. */
export function claseEnCache(claseId: number) {
  const claseEn = (agenda: unknown) =>
    (agenda as Agenda | undefined)?.clases.find(({ id }) => id === claseId);
  const [fuente] = queryClient
    .getQueryCache()
    .findAll({ queryKey: AGENDA_KEY })
    .filter((query) => (!query.state.isInvalidated || query.isActive()) && claseEn(query.state.data))
    .sort((a, b) => b.state.dataUpdatedAt - a.state.dataUpdatedAt);
  return { clase: claseEn(fuente?.state.data), anticuada: fuente?.state.isInvalidated ?? false };
}
