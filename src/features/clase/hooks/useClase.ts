import { notifyManager, type Query } from '@tanstack/react-query';
import { useSyncExternalStore } from 'react';

import { type Agenda, AGENDA_KEY, useMiAgenda, useTodayKey } from '@/features/agenda';
import { dateDe } from '@/shared/format/calendario';
import { addDays } from '@/shared/format/dias';
import { queryClient } from '@/shared/query/queryClient';

const DIAS_ALREDEDOR = 14;

const cache = queryClient.getQueryCache();
const seguirCache = (cambio: () => void) => cache.subscribe(notifyManager.batchCalls(cambio));

const claseEn = (agenda: unknown, claseId: number) =>
  (agenda as Agenda | undefined)?.clases.find(({ id }) => id === claseId);

/** The newest answer that holds the class. One that a write has outdated counts only while it is being read again. */
const fuenteDe = (claseId: number): Query | undefined =>
  cache
    .findAll({ queryKey: AGENDA_KEY })
    .filter((query) => (!query.state.isInvalidated || query.isActive()) && claseEn(query.state.data, claseId))
    .sort((a, b) => b.state.dataUpdatedAt - a.state.dataUpdatedAt)[0];

/**
 * A class cannot be read by its id. This loads the four weeks around `fechaHint`, or around today, and looks there and
 * in every other range that a screen has loaded.
 */
export function useClase(claseId: number, fechaHint?: string) {
  const hoy = dateDe(useTodayKey())!;
  const referencia = dateDe(fechaHint ?? '') ?? hoy;
  const agenda = useMiAgenda({
    desde: addDays(referencia, -DIAS_ALREDEDOR),
    hasta: addDays(referencia, DIAS_ALREDEDOR),
  });
  const clase = useSyncExternalStore(seguirCache, () => claseEn(fuenteDe(claseId)?.state.data, claseId));
  const anticuada = useSyncExternalStore(seguirCache, () => fuenteDe(claseId)?.state.isInvalidated ?? false);
  return {
    clase,
    /** Something was written since it was read: its times may have changed. */
    anticuada,
    /** The platform has answered, and the class is in no answer. */
    noEncontrada: !clase && agenda.isSuccess && !agenda.isFetching,
    agenda,
    hoy,
    referencia,
  };
}
