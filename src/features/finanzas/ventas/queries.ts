import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';

import { type CuerpoMovimiento, useEmpresaActiva, useListaPaginada } from '@/features/finanzas/base';
import { esId } from '@/shared/query/esId';

import { anularCobroVenta, registrarCobroVenta } from './services/cobros';
import type { Venta } from './services/registros';
import { type FiltrosVentas, getResumenVentas, getVenta, listarVentas } from './services/ventas';

const VENTAS_QUERY_KEY = (empresa: string | null, filtros: FiltrosVentas) =>
  ['finance', 'ventas', empresa, filtros] as const;
const VENTAS_RESUMEN_QUERY_KEY = (empresa: string | null) => ['finance', 'ventas-resumen', empresa] as const;
export const VENTA_QUERY_KEY = (id: number) => ['finance', 'venta', id] as const;

export function useVentas(filtros: FiltrosVentas, { enabled = true } = {}) {
  const empresa = useEmpresaActiva();
  return useListaPaginada({
    queryKey: VENTAS_QUERY_KEY(empresa, filtros),
    queryFn: () => listarVentas(filtros),
    enabled,
    staleTime: 60_000,
  });
}

export function useResumenVentas() {
  const empresa = useEmpresaActiva();
  return useQuery({
    queryKey: VENTAS_RESUMEN_QUERY_KEY(empresa),
    queryFn: getResumenVentas,
    enabled: empresa !== null,
    staleTime: 60_000,
  });
}

export function useVenta(id: number) {
  const empresa = useEmpresaActiva();
  return useQuery({
    queryKey: VENTA_QUERY_KEY(id),
    queryFn: () => getVenta(id),
    enabled: empresa !== null && esId(id),
    staleTime: 30_000,
  });
}

/**
 * Fetches again what a written sale changes: lists, summary, the sale itself when its id is given, the figures on its
 * client's card and the home panel.
 */
export function useInvalidarVentas() {
  const client = useQueryClient();
  return async (id?: number | null) => {
    await client.invalidateQueries({ queryKey: ['finance', 'ventas'] });
    await client.invalidateQueries({ queryKey: ['finance', 'ventas-resumen'] });
    if (typeof id === 'number') await client.invalidateQueries({ queryKey: VENTA_QUERY_KEY(id) });
    await client.invalidateQueries({ queryKey: ['finance', 'tercero'] });
    await client.invalidateQueries({ queryKey: ['finance', 'inicio'] });
  };
}

/** When the answer brings the sale, its screen is up to date and waits for no list. */
export function useAccionesVenta(id: number) {
  const client = useQueryClient();
  const invalidar = useInvalidarVentas();

  async function guardar(venta: Venta) {
    // A read that left before the write would bring the old figures back.
    await client.cancelQueries({ queryKey: VENTA_QUERY_KEY(id) });
    client.setQueryData(VENTA_QUERY_KEY(id), venta);
  }

  const cobrar = useMutation({
    mutationFn: (cuerpo: CuerpoMovimiento) => registrarCobroVenta(id, cuerpo),
    async onSuccess({ documento }) {
      if (!documento) return invalidar(id);
      await guardar(documento);
      void invalidar();
    },
  });

  const anularCobro = useMutation({
    mutationFn: (cobroId: number) => anularCobroVenta(id, cobroId),
    async onSuccess(venta) {
      if (!venta) return invalidar(id);
      await guardar(venta);
      void invalidar(id);
    },
  });

  return { cobrar, anularCobro };
}
