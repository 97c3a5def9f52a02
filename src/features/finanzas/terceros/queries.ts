/*
 * Holds the queries and the mutation through which the screens reach the third-party services. The
 * keys carry the active company, so the data of one company is not served from the cache for
 * another. A correction invalidates what is cached under 'tercero'.
 */
import { skipToken, useMutation, useQuery } from '@tanstack/react-query';

import {
  anteriorDe,
  claveFinance,
  invalidarFinance,
  useEmpresaActiva,
  useListaPaginada,
} from '@/features/finanzas/base';
import { conTimeout } from '@/shared/api/conTimeout';
import type { Periodo } from '@/shared/format/periodos';

import {
  corregirTercero,
  type CuerpoCorreccion,
  type FiltrosTerceros,
  getTercero,
  listarTerceros,
} from './services/terceros';

const TERCEROS_QUERY_KEY = (empresa: string | null, filtros: FiltrosTerceros) =>
  claveFinance('terceros', empresa, filtros);
/**
 * The year enters the key only when the period is 'anio'; for other periods it is null, so a
 * different year does not split the cache.
 */
const TERCERO_QUERY_KEY = (empresa: string | null, id: number | null, periodo: Periodo, anio: number) =>
  claveFinance('tercero', empresa, id, periodo, periodo === 'anio' ? anio : null);

export function useTerceros(filtros: FiltrosTerceros) {
  const empresa = useEmpresaActiva();
  return useListaPaginada({
    queryKey: TERCEROS_QUERY_KEY(empresa, filtros),
    queryFn: () => listarTerceros(filtros),
    staleTime: 300_000,
  });
}

/**
 * Without a company or an id, skipToken keeps the query from running and it stays pending. That is
 * why a caller has to deal with a null id itself.
 */
export function useTercero(id: number | null, periodo: Periodo, anio: number) {
  const empresa = useEmpresaActiva();
  return useQuery({
    queryKey: TERCERO_QUERY_KEY(empresa, id, periodo, anio),
    queryFn: empresa && id ? () => getTercero(id, periodo, anio) : skipToken,
    staleTime: 60_000,
    placeholderData: anteriorDe(empresa),
  });
}

/** How long a correction waits for the card to show it. The card may be on a line that has just died. */
const ESPERA_FICHA_MS = 3_000;

export const useCorregirTercero = (id: number) =>
  useMutation({
    mutationFn: (cuerpo: CuerpoCorreccion) => corregirTercero(id, cuerpo),
    // The promise is returned on purpose: the mutation stays pending until it settles.
    onSuccess: () => conTimeout(invalidarFinance('tercero'), ESPERA_FICHA_MS),
  });
