/*
 * Holds the queries that read sales and the mutations that register or cancel a collection on one.
 * Reads are cached under keys made by `claveFinance`. After a successful write the mutations start
 * a refresh of the sales data without waiting for it, and write the sale that the server returned
 * through `anotar`.
 */
import { useMutation, useQuery } from '@tanstack/react-query';

import {
  anotador,
  claveFinance,
  type CuerpoMovimiento,
  invalidarFinance,
  useEmpresaActiva,
  useListaPaginada,
} from '@/features/finanzas/base';
import { esId } from '@/shared/query/esId';

import { anularCobroVenta, registrarCobroVenta } from './services/cobros';
import { type FiltrosVentas, getResumenVentas, getVenta, listarVentas } from './services/ventas';

/**
 * Company and filters are both part of the key, so a change in either gets its own cache entry and
 * not the rows of the one before.
 */
const VENTAS_QUERY_KEY = (empresa: string | null, filtros: FiltrosVentas) =>
  claveFinance('ventas', empresa, filtros);
const VENTAS_RESUMEN_QUERY_KEY = (empresa: string | null) => claveFinance('ventas-resumen', empresa);
export const VENTA_QUERY_KEY = (id: number) => claveFinance('venta', id);

/**
 * The second argument may be left out, and the list is then enabled. Data counts as fresh for 60
 * seconds.
 */
export function useVentas(filtros: FiltrosVentas, { enabled = true } = {}) {
  const empresa = useEmpresaActiva();
  return useListaPaginada({
    queryKey: VENTAS_QUERY_KEY(empresa, filtros),
    queryFn: () => listarVentas(filtros),
    enabled,
    staleTime: 60_000,
  });
}

/**
 * Waits until there is an active company, as the request itself takes no argument that names one.
 */
export function useResumenVentas() {
  const empresa = useEmpresaActiva();
  return useQuery({
    queryKey: VENTAS_RESUMEN_QUERY_KEY(empresa),
    queryFn: getResumenVentas,
    enabled: empresa !== null,
    staleTime: 60_000,
  });
}

/**
 * Runs only with an active company and an id that passes `esId`, so an unusable id sends no
 * request. The company is a condition here and, unlike in the list, not part of the key.
 */
export function useVenta(id: number) {
  const empresa = useEmpresaActiva();
  return useQuery({
    queryKey: VENTA_QUERY_KEY(id),
    queryFn: () => getVenta(id),
    enabled: empresa !== null && esId(id),
    staleTime: 30_000,
  });
}

/** Fetches again what a written sale changes, and the sale itself when its id is given. */
export const useInvalidarVentas = () => (id?: number | null) => invalidarFinance('venta', id);

/** Both end once the sale's screen is up to date, and wait for no list. */
export function useAccionesVenta(id: number) {
  const invalidar = useInvalidarVentas();

  const cobrar = useMutation({
    mutationFn: (cuerpo: CuerpoMovimiento) => registrarCobroVenta(id, cuerpo),
    // Runs before the request is sent; what it returns reaches `onSuccess` as the third argument,
    // `anotar`.
    onMutate: () => anotador('venta'),
    onSuccess({ documento }, _cuerpo, anotar) {
      // `void` leaves this refresh running on its own. The promise returned on the next line, by
      // contrast, is awaited by the mutation, so `mutateAsync` resolves after it.
      void invalidar();
      return anotar(documento, id);
    },
  });

  const anularCobro = useMutation({
    mutationFn: (cobroId: number) => anularCobroVenta(id, cobroId),
    onMutate: () => anotador('venta'),
    // The cancelling service answers with the sale itself, whereas registering wraps it in
    // `documento`; from there both take the same steps.
    onSuccess(venta, _cobroId, anotar) {
      void invalidar();
      return anotar(venta, id);
    },
  });

  return { cobrar, anularCobro };
}
