/*
 * Plays an app run and its restart against the finance cache. A visit loads answers while saving
 * is on, then empties the in-memory cache, so whatever a later restore brings back can only come
 * from storage. Tests change the failures, the stored text, the clock or the holder in between.
 */
import { ApiError } from '@/shared/api/ApiError';
import { queryClient } from '@/shared/query/queryClient';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { rqMmkvStorage } from '@/shared/storage/mmkv';

import { restaurarCache, conservarCache } from './cacheFinance';
import { FINANCE_CACHE_KEY } from './clave';

const RAMON = { userId: 4, identidadId: 104 };
const VENTAS = ['finance', 'ventas'];
const DIA = 86_400_000;

const fallar = (status: number | null) =>
  queryClient.prefetchQuery({
    queryKey: VENTAS,
    // A null status builds an error without a response. `prefetchQuery` swallows the rejection, so
    // the entry keeps its data and gains the error.
    queryFn: () => Promise.reject(new ApiError('', status ? { status, headers: {}, body: null } : null)),
    staleTime: 0,
    retry: false,
  });

/** One run of the app, which has loaded the sales and something of another area. */
async function visitar(despues: () => unknown = () => {}) {
  useAuthStore.setState({ user: { id: 4 }, identidadActiva: { id: 104 } } as never);
  const parar = conservarCache(RAMON);
  queryClient.setQueryData(['agenda'], 'clases');
  queryClient.setQueryData(VENTAS, 'facturas');
  await despues();
  // Saving runs in a microtask, which must finish before the subscription stops.
  await Promise.resolve();
  // Stop first: clearing emits "removed" events, which would otherwise save an empty snapshot over
  // the good one.
  parar();
  queryClient.clear();
}

afterEach(() => {
  queryClient.clear();
  jest.restoreAllMocks();
});

// In the last row the later failure without a response must not hide the earlier 404.
it.each([
  [[], true],
  [[null, 503], true],
  [[403], false],
  [[404, null], false],
])('after reloads that failed with %j the answer is kept: %s', async (fallos, guardada) => {
  await visitar(async () => {
    for (const status of fallos) await fallar(status);
  });
  restaurarCache(RAMON);
  expect(
    queryClient
      .getQueryCache()
      .getAll()
      .map(({ state }) => [state.data, state.status, state.error]),
  ).toEqual(guardada ? [['facturas', 'success', null]] : []);
});

/**
 * Returns a function, because there is no stored text to change until the visit has ended.
 */
const reescribir = (cambio: (texto: string) => string) => () =>
  rqMmkvStorage.write(FINANCE_CACHE_KEY, cambio(rqMmkvStorage.read(FINANCE_CACHE_KEY)!));

it.each<[string, object, () => unknown]>([
  ['of another person', { userId: 5 }, () => {}],
  ['of another profile', { identidadId: 105 }, () => {}],
  ['eight days old', {}, () => jest.spyOn(Date, 'now').mockReturnValue(new Date().getTime() + 8 * DIA)],
  ['of older code', {}, reescribir((texto) => texto.replace('finance-v1', 'finance-v0'))],
  ['cut short', {}, reescribir((texto) => texto.slice(0, 40))],
])('a snapshot %s is thrown away', async (_, quien, antes) => {
  await visitar();
  antes();
  restaurarCache({ ...RAMON, ...quien });
  expect(queryClient.getQueryData(VENTAS)).toBeUndefined();
  expect(rqMmkvStorage.read(FINANCE_CACHE_KEY)).toBeNull();
});

// The 40 searches alone take 40 × 18,000 = 720,000 characters, more than the 500,000 allowed.
it('a week of searching and paging neither swells the snapshot nor pushes out what a start needs', async () => {
  const SOCIEDADES = ['finance', 'sociedades', 104];
  const PRIMERA_PAGINA = [...VENTAS, 'FARO', { limit: 30 }];
  const filas = (cuantas: number) => 'x'.repeat(cuantas * 600);
  await visitar(() => {
    // These two are the oldest entries, so choosing by age alone would drop them first.
    queryClient.setQueryData(SOCIEDADES, filas(30), { updatedAt: Date.now() - 2 * DIA });
    queryClient.setQueryData(PRIMERA_PAGINA, filas(30), { updatedAt: Date.now() - DIA });
    for (let n = 1; n <= 40; n++) {
      queryClient.setQueryData([...VENTAS, 'FARO', { limit: 30, q: `cliente ${n}` }], filas(30));
      queryClient.setQueryData([...VENTAS, 'FARO', { limit: 30 + 30 * n }], filas(30 + 30 * n));
    }
  });
  expect(rqMmkvStorage.read(FINANCE_CACHE_KEY)!.length).toBeLessThan(510_000);
  restaurarCache(RAMON);
  for (const clave of [SOCIEDADES, PRIMERA_PAGINA]) expect(queryClient.getQueryData(clave)).toBeDefined();
});
