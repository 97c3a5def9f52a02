/**
 * Keeps the answers of the finance area on the phone, so that it opens without coverage. Whatever stands under a key
 * that begins with "finance" is written as JSON, and comes back as such.
 */
import {
  dehydrate,
  type DehydratedState,
  hydrate,
  type Query,
  type QueryCacheNotifyEvent,
} from '@tanstack/react-query';

import { isApiError, isRefusal } from '@/shared/api/ApiError';
import { queryClient } from '@/shared/query/queryClient';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { rqMmkvStorage } from '@/shared/storage/mmkv';

import { FINANCE_CACHE_KEY } from './clave';

/** Change it when an answer is kept in another shape: what older code has stored is then thrown away. */
const FINANCE_CACHE_BUSTER = 'finance-v1';
const FINANCE_CACHE_MAX_AGE_MS = 7 * 24 * 3_600_000;

export interface Titular {
  userId: number;
  identidadId: number;
}

interface Snapshot extends Titular {
  buster: string;
  timestamp: number;
  queries: DehydratedState['queries'];
}

const reciente = (momento: number) => Date.now() - momento <= FINANCE_CACHE_MAX_AGE_MS;

/** The time of the answer that the platform has since refused to give again. A later failure would hide that refusal. */
const rechazadas = new WeakMap<Query, number>();

function anotarRechazo(query: Query) {
  const { error, dataUpdatedAt } = query.state;
  if (isRefusal(error) && isApiError(error) && !error.sessionFailed) rechazadas.set(query, dataUpdatedAt);
}

function debePersistirQuery(query: Query) {
  const { data, dataUpdatedAt } = query.state;
  return (
    query.queryKey[0] === 'finance' &&
    data !== undefined &&
    reciente(dataUpdatedAt) &&
    rechazadas.get(query) !== dataUpdatedAt
  );
}

const SIN_FALLO = { status: 'success', error: null, fetchFailureCount: 0, fetchFailureReason: null } as const;

function guardar(titular: Titular) {
  const { user, identidadActiva } = useAuthStore.getState();
  if (user?.id !== titular.userId || identidadActiva?.id !== titular.identidadId) return;
  const { queries } = dehydrate(queryClient, {
    shouldDehydrateQuery: debePersistirQuery,
    shouldDehydrateMutation: () => false,
  });
  const snapshot: Snapshot = {
    ...titular,
    buster: FINANCE_CACHE_BUSTER,
    timestamp: Date.now(),
    queries: queries.map((query) => ({ ...query, state: { ...query.state, ...SIN_FALLO } })),
  };
  try {
    rqMmkvStorage.write(FINANCE_CACHE_KEY, JSON.stringify(snapshot));
  } catch {
    // The next change tries again.
  }
}

/** Puts what was kept for this person and profile into the query cache, and throws anything else away. */
export function restaurarCache({ userId, identidadId }: Titular) {
  try {
    const snapshot = JSON.parse(rqMmkvStorage.read(FINANCE_CACHE_KEY) ?? '') as Snapshot;
    const suyo = snapshot.userId === userId && snapshot.identidadId === identidadId;
    if (suyo && snapshot.buster === FINANCE_CACHE_BUSTER && reciente(snapshot.timestamp)) {
      const queries = snapshot.queries.filter(({ state }) => reciente(state.dataUpdatedAt));
      return hydrate(queryClient, { queries, mutations: [] });
    }
  } catch {
    // None, or not readable.
  }
  rqMmkvStorage.remove(FINANCE_CACHE_KEY);
}

const CAMBIOS = ['success', 'error', 'invalidate', 'setState'];

/** Most events only say that a screen has been drawn, or that a request has begun. */
const cambiaLoGuardado = (event: QueryCacheNotifyEvent) =>
  event.query.queryKey[0] === 'finance' &&
  (event.type === 'removed' || (event.type === 'updated' && CAMBIOS.includes(event.action.type)));

/** Saves after every change, until the returned function is called. Those of one step (a dozen invalidations) are one write. */
export function seguirCache(titular: Titular) {
  let pendiente = false;
  return queryClient.getQueryCache().subscribe((event) => {
    if (!cambiaLoGuardado(event)) return;
    anotarRechazo(event.query);
    if (pendiente) return;
    pendiente = true;
    queueMicrotask(() => {
      pendiente = false;
      guardar(titular);
    });
  });
}
