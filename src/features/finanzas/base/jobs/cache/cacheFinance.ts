/**
 * Keeps the answers of the finance area on the phone, so that it opens without coverage. Whatever stands under a key
 * that begins with "finance" is written as JSON, and comes back as such.
 */
import {
  type DehydratedState,
  hydrate,
  type Query,
  type QueryCacheNotifyEvent,
  type QueryState,
} from '@tanstack/react-query';

import { isApiError, isRefusal } from '@/shared/api/ApiError';
import { queryClient } from '@/shared/query/queryClient';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { rqMmkvStorage } from '@/shared/storage/mmkv';

import { FINANCE_CACHE_KEY } from './clave';

/** Change it when an answer is kept in another shape: what older code has stored is then thrown away. */
const FINANCE_CACHE_BUSTER = 'finance-v1';
const FINANCE_CACHE_MAX_AGE_MS = 7 * 24 * 3_600_000;

/** In characters. The snapshot is read before the first drawing and written after every answer, both on the UI's time. */
const TAMANO_MAXIMO = 500_000;
const RESPUESTA_LARGA = 50_000;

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

/** A query gets a new state with every change, so only what has changed is turned into JSON again. */
const textos = new WeakMap<QueryState, string>();

function textoDe({ queryKey, queryHash, state }: Query) {
  const texto =
    textos.get(state) ?? JSON.stringify({ queryKey, queryHash, state: { ...state, ...SIN_FALLO } });
  textos.set(state, texto);
  return texto;
}

/** Without the companies nothing opens. Searches, and lists grown long page by page, are the first to make room. */
function prioridad(query: Query) {
  if (query.queryKey[1] === 'sociedades') return 2;
  const busqueda = query.queryKey.some((parte) => (parte as { q?: string } | null)?.q);
  return busqueda || textoDe(query).length > RESPUESTA_LARGA ? 0 : 1;
}

/** The texts of the answers that fit; among equals, the newest. */
function lasQueCaben() {
  let libre = TAMANO_MAXIMO;
  return queryClient
    .getQueryCache()
    .findAll({ predicate: debePersistirQuery })
    .sort((a, b) => prioridad(b) - prioridad(a) || b.state.dataUpdatedAt - a.state.dataUpdatedAt)
    .map(textoDe)
    .filter(({ length }) => {
      const cabe = length <= libre;
      if (cabe) libre -= length;
      return cabe;
    });
}

function guardar(titular: Titular) {
  const { user, identidadActiva } = useAuthStore.getState();
  if (user?.id !== titular.userId || identidadActiva?.id !== titular.identidadId) return;
  const cabecera = JSON.stringify({ ...titular, buster: FINANCE_CACHE_BUSTER, timestamp: Date.now() });
  try {
    rqMmkvStorage.write(FINANCE_CACHE_KEY, `${cabecera.slice(0, -1)},"queries":[${lasQueCaben().join()}]}`);
  } catch {
    // The next change tries again.
  }
}

/** A write that was on its way as the app ended could not mark what it changed. No write changes the companies. */
const sinFiar = ({ state, ...query }: DehydratedState['queries'][number]) => ({
  ...query,
  state: { ...state, isInvalidated: query.queryKey[1] !== 'sociedades' },
});

/** Puts what was kept for this person and profile into the query cache, as stale, and throws anything else away. */
export function restaurarCache({ userId, identidadId }: Titular) {
  try {
    const snapshot = JSON.parse(rqMmkvStorage.read(FINANCE_CACHE_KEY) ?? '') as Snapshot;
    const suyo = snapshot.userId === userId && snapshot.identidadId === identidadId;
    if (suyo && snapshot.buster === FINANCE_CACHE_BUSTER && reciente(snapshot.timestamp)) {
      const queries = snapshot.queries.filter(({ state }) => reciente(state.dataUpdatedAt)).map(sinFiar);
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
export function conservarCache(titular: Titular) {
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
