import { useSyncExternalStore } from 'react';

import { queryClient } from '@/shared/query/queryClient';
import { seguirCache } from '@/shared/query/seguirCache';

import { AGENDA_KEY } from '../../queries';
import { cubre, type Rango } from '../../rules/rango';

function rangoDe(queryKey: readonly unknown[]): Rango | null {
  const [desde, hasta] = queryKey.slice(AGENDA_KEY.length);
  return typeof desde === 'string' && typeof hasta === 'string'
    ? { desde: new Date(desde), hasta: new Date(hasta) }
    : null;
}

/** The key of the newest answer that holds all the days. One that a write has outdated counts only while a screen reads it. */
function claveQueCubre(dias: Date[]) {
  const [fuente] = queryClient
    .getQueryCache()
    .findAll({ queryKey: AGENDA_KEY })
    .filter((query) => {
      const rango = rangoDe(query.queryKey);
      const { data, isInvalidated } = query.state;
      return data !== undefined && (!isInvalidated || query.isActive()) && rango && cubre(rango, dias);
    })
    .sort((a, b) => b.state.dataUpdatedAt - a.state.dataUpdatedAt);
  return fuente?.queryKey ?? null;
}

/** A range that any screen has loaded and that holds the days, if there is one. */
export function useRangoEnCache(dias: Date[]) {
  const clave = useSyncExternalStore(seguirCache, () => claveQueCubre(dias));
  return clave && rangoDe(clave);
}
