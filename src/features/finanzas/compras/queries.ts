/*
 * Serves the lists of received invoices and of purchases, and the purchase summary, through React
 * Query. The hooks read the active company and put it in the query key, while the fetch functions
 * are given only the filter or nothing: the key is what keeps the cached data of two companies
 * apart. Results count as fresh for 60 seconds, and `invalidarRecibidas` is how other code has
 * them loaded sooner.
 */
import { useQuery } from '@tanstack/react-query';

import { claveFinance, invalidarFinance, useEmpresaActiva, useListaPaginada } from '@/features/finanzas/base';

import { type FiltroRecibidas, listarRecibidas } from './services/recibidas';
import { getResumenCompras } from './services/resumen';

const FRESCO_MS = 60_000;

const RECIBIDAS_QUERY_KEY = (empresa: string | null, filtro: FiltroRecibidas) =>
  claveFinance('recibidas', empresa, filtro);
/**
 * Keyed by the filter as the caller gave it, though the fetch replaces its `estado`: filters that
 * differ only there are cached separately.
 */
const COMPRAS_QUERY_KEY = (empresa: string | null, filtro: FiltroRecibidas) =>
  claveFinance('compras', empresa, filtro);
const COMPRAS_RESUMEN_QUERY_KEY = (empresa: string | null) => claveFinance('compras-resumen', empresa);
export const RECIBIDA_QUERY_KEY = (id: number | null) => claveFinance('recibida', id);

function useLista<Datos>(
  clave: (empresa: string | null) => unknown[],
  queryFn: () => Promise<Datos>,
  enabled: boolean,
) {
  const empresa = useEmpresaActiva();
  return useListaPaginada({ queryKey: clave(empresa), queryFn, enabled, staleTime: FRESCO_MS });
}

export const useRecibidas = (filtro: FiltroRecibidas, { enabled = true } = {}) =>
  useLista(
    (empresa) => RECIBIDAS_QUERY_KEY(empresa, filtro),
    () => listarRecibidas(filtro),
    enabled,
  );

/** Purchases are the received invoices that have been posted, whatever state the filter names. */
export const useCompras = (filtro: FiltroRecibidas, { enabled = true } = {}) =>
  useLista(
    (empresa) => COMPRAS_QUERY_KEY(empresa, filtro),
    () => listarRecibidas({ ...filtro, estado: 'validada' }),
    enabled,
  );

export function useResumenCompras() {
  const empresa = useEmpresaActiva();
  // Without an active company the query stays idle, so no summary is fetched under a null company.
  return useQuery({
    queryKey: COMPRAS_RESUMEN_QUERY_KEY(empresa),
    queryFn: getResumenCompras,
    enabled: empresa !== null,
    staleTime: FRESCO_MS,
  });
}

/** Loads anew all that shows received invoices, and the invoice `id` itself when given. */
export const invalidarRecibidas = (id?: number) => invalidarFinance('recibida', id);
