import { useQuery } from '@tanstack/react-query';

import { useEmpresaActiva, useListaPaginada } from '@/features/finanzas/base';
import { queryClient } from '@/shared/query/queryClient';

import { type FiltroRecibidas, listarRecibidas } from './services/recibidas';
import { getResumenCompras } from './services/resumen';

const FRESCO_MS = 60_000;

const RECIBIDAS = ['finance', 'recibidas'] as const;
const COMPRAS = ['finance', 'compras'] as const;
const COMPRAS_RESUMEN = ['finance', 'compras-resumen'] as const;
/** A supplier's card adds up their invoices. */
const FICHAS = ['finance', 'tercero'] as const;

const RECIBIDAS_QUERY_KEY = (empresa: string | null, filtro: FiltroRecibidas) => [
  ...RECIBIDAS,
  empresa,
  filtro,
];
const COMPRAS_QUERY_KEY = (empresa: string | null, filtro: FiltroRecibidas) => [...COMPRAS, empresa, filtro];
const COMPRAS_RESUMEN_QUERY_KEY = (empresa: string | null) => [...COMPRAS_RESUMEN, empresa];
export const RECIBIDA_QUERY_KEY = (id: number | null) => ['finance', 'recibida', id];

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
  return useQuery({
    queryKey: COMPRAS_RESUMEN_QUERY_KEY(empresa),
    queryFn: getResumenCompras,
    enabled: empresa !== null,
    staleTime: FRESCO_MS,
  });
}

/** Loads anew all that shows received invoices, one group after another, and the invoice `id` itself when given. */
export async function invalidarRecibidas(id?: number) {
  const propia = id === undefined ? [] : [RECIBIDA_QUERY_KEY(id)];
  for (const queryKey of [RECIBIDAS, COMPRAS, COMPRAS_RESUMEN, ...propia, FICHAS, ['finance', 'inicio']])
    await queryClient.invalidateQueries({ queryKey });
}

export const useInvalidarRecibidas = () => invalidarRecibidas;
