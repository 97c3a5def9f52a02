import { keepPreviousData, useMutation, useQuery } from '@tanstack/react-query';

import {
  anotador,
  claveFinance,
  invalidarFinance,
  resultadoDesconocido,
  useEmpresaActiva,
  useInvalidarBancos,
} from '@/features/finanzas/base';
import { conTimeout } from '@/shared/api/conTimeout';
import { queryClient } from '@/shared/query/queryClient';

import { useInvalidarVentas } from './queries';
import { crearCliente } from './services/clientes';
import {
  buscarConceptos,
  type CategoriaVenta,
  type CuerpoEmision,
  emitirVenta,
  getCategorias,
  vistaPreviaVenta,
} from './services/emision';
import { type CuerpoRectificativa, getPreviaRectificar, rectificarVenta } from './services/rectificar';

const VENTAS_CATEGORIAS_QUERY_KEY = (empresa: string | null) => claveFinance('ventas-categorias', empresa);
const PREVIA_RECTIFICAR_QUERY_KEY = (empresa: string | null, id: number) =>
  claveFinance('venta-rectificar', empresa, id);

const NINGUNA: CategoriaVenta[] = [];

/** None while they load or after a failure: a line can be issued without one. */
export function useCategoriasVenta() {
  const empresa = useEmpresaActiva();
  const { data } = useQuery({
    queryKey: VENTAS_CATEGORIAS_QUERY_KEY(empresa),
    queryFn: getCategorias,
    enabled: empresa !== null,
    staleTime: 600_000,
  });
  return { categorias: data ?? NINGUNA };
}

/** Outside the "finance" keys, and dropped at once: these searches are not worth keeping on the phone. */
export function useConceptosRecientes(filtro: string, enabled: boolean) {
  const empresa = useEmpresaActiva();
  return useQuery({
    queryKey: ['conceptos-recientes', empresa, filtro],
    queryFn: () => buscarConceptos(filtro),
    enabled,
    staleTime: 0,
    gcTime: 0,
    retry: false,
    placeholderData: keepPreviousData,
  });
}

export const useCrearCliente = () =>
  useMutation({ mutationFn: crearCliente, onSuccess: () => void invalidarFinance('alta') });

export const useVistaPreviaVenta = () => useMutation({ mutationFn: vistaPreviaVenta });

/**
 * How long an issued invoice waits for the lists to be read again. On a line that has just died that takes minutes, and
 * whoever closes the app over a spinner writes the invoice a second time.
 */
const ESPERA_LISTAS_MS = 3_000;

export function useEmitirVenta() {
  const invalidarVentas = useInvalidarVentas();
  const invalidarBancos = useInvalidarBancos();

  // The credit does not wait for the sales: while it looks open, it can be invoiced again.
  const invalidar = ({ banco_mov_id }: CuerpoEmision) =>
    Promise.all([invalidarVentas(), banco_mov_id !== undefined && invalidarBancos(banco_mov_id)]);

  return useMutation({
    mutationFn: emitirVenta,
    onMutate: () => anotador('venta'),
    async onSuccess(venta, cuerpo, anotar) {
      await anotar(venta);
      return conTimeout(invalidar(cuerpo), ESPERA_LISTAS_MS);
    },
    // Not awaited: the line that lost the answer would hold the sheet for minutes.
    onError(error, cuerpo) {
      if (resultadoDesconocido(error)) void invalidar(cuerpo);
    },
  });
}

export function usePreviaRectificar(id: number) {
  const empresa = useEmpresaActiva();
  return useQuery({
    queryKey: PREVIA_RECTIFICAR_QUERY_KEY(empresa, id),
    queryFn: () => getPreviaRectificar(id),
    enabled: empresa !== null && id > 0,
    staleTime: 0,
    gcTime: 60_000,
  });
}

export function useRectificarVenta(id: number) {
  const empresa = useEmpresaActiva();
  const invalidarVentas = useInvalidarVentas();
  return useMutation({
    mutationFn: (cuerpo: CuerpoRectificativa) => rectificarVenta(id, cuerpo),
    onMutate: () => anotador('venta'),
    async onSuccess(venta, _cuerpo, anotar) {
      await anotar(venta);
      return conTimeout(invalidarVentas(id), ESPERA_LISTAS_MS);
    },
    onError(error) {
      if (!resultadoDesconocido(error)) return;
      // The preview knows whether the invoice is corrected by now, and then locks the form.
      void queryClient.invalidateQueries({ queryKey: PREVIA_RECTIFICAR_QUERY_KEY(empresa, id) });
      void invalidarVentas(id);
    },
  });
}
