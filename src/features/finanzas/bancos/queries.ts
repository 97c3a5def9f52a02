/*
 * Connects the bank screens to the server through TanStack Query: reads of accounts, movement
 * lists and single movements, and the writes on a movement. Reads wait for a valid id. The writes
 * share `useEscritura`, which stores the returned movement and then has the surrounding lists
 * refreshed. `useAccionesMovimiento` bundles them with one busy flag.
 */
import { useMutation, useQuery } from '@tanstack/react-query';

import {
  anotador,
  claveFinance,
  resultadoDesconocido,
  useCuentasBancarias,
  useEmpresaActiva,
  useInvalidarBancos,
  useListaPaginada,
} from '@/features/finanzas/base';
import { esId } from '@/shared/query/esId';

import {
  casarMovimiento,
  conciliarMovimiento,
  type CuerpoCasar,
  descasarCasacion,
  desconciliarMovimiento,
  type FiltrosMovimientos,
  getMovimiento,
  listarMovimientos,
} from './services/movimientos';
import type { MovimientoBanco } from './services/registros';

/**
 * Company, account and filters are all part of the key, so changing one of them reads another
 * cache entry and does not show the previous list.
 */
const MOVIMIENTOS_QUERY_KEY = (empresa: string | null, cuentaId: number, filtros: FiltrosMovimientos) =>
  claveFinance('movimientos', empresa, cuentaId, filtros);
const MOVIMIENTO_QUERY_KEY = (id: number) => claveFinance('movimiento', id);

export function useBancos(opciones?: { enabled?: boolean }) {
  const consulta = useCuentasBancarias(opciones);
  // Before the data arrives the map is built from undefined and is empty, so `diasAtraso` gives
  // null for each account until then.
  const atrasos = new Map(consulta.data?.extractos_atrasados.map(({ cuenta_id, dias }) => [cuenta_id, dias]));
  return {
    ...consulta,
    totalPendientes: consulta.data?.total_pendientes ?? 0,
    /** Null for an account whose statements are up to date. */
    diasAtraso: (cuentaId: number) => atrasos.get(cuentaId) ?? null,
  };
}

export function useMovimientos(cuentaId: number, filtros: FiltrosMovimientos, { enabled = true } = {}) {
  const empresa = useEmpresaActiva();
  return useListaPaginada({
    queryKey: MOVIMIENTOS_QUERY_KEY(empresa, cuentaId, filtros),
    queryFn: () => listarMovimientos(cuentaId, filtros),
    enabled: enabled && esId(cuentaId),
    staleTime: 60_000,
  });
}

/**
 * The company is not part of the key but must be known before the request goes out.
 */
export function useMovimiento(id: number) {
  const empresa = useEmpresaActiva();
  return useQuery({
    queryKey: MOVIMIENTO_QUERY_KEY(id),
    queryFn: () => getMovimiento(id),
    enabled: empresa !== null && esId(id),
    staleTime: 30_000,
  });
}

/** A write's answer is the movement as it now stands: only the lists around it are loaded again. */
function useEscritura<Datos = void>(id: number, mutationFn: (datos: Datos) => Promise<MovimientoBanco>) {
  const invalidar = useInvalidarBancos();
  return useMutation({
    mutationFn,
    // Runs before the request, and what it returns reaches `onSuccess` as `anotar`.
    onMutate: () => anotador('movimiento'),
    async onSuccess(movimiento, _datos, anotar) {
      // Awaited, so the mutation stays pending until the new movement is noted, and `mutateAsync`
      // resolves only after that.
      await anotar(movimiento);
      // Not awaited: on a silent line the lists would hold a sheet that cannot be closed over a write that is booked.
      void invalidar();
    },
    onError(error) {
      // With an unknown outcome the write may have been booked, so the movement is loaded again
      // too. After a plain refusal nothing is reloaded here.
      if (resultadoDesconocido(error)) void invalidar(id);
    },
  });
}

export function useAccionesMovimiento(id: number) {
  const acciones = {
    casar: useEscritura(id, (cuerpo: CuerpoCasar) => casarMovimiento(id, cuerpo)),
    conciliar: useEscritura(id, (apunteIds: number[]) => conciliarMovimiento(id, apunteIds)),
    descasar: useEscritura(id, (casacionId: number) => descasarCasacion(casacionId)),
    desconciliar: useEscritura(id, () => desconciliarMovimiento(id)),
  };
  // True while one of the four is pending, so a single flag can disable all the actions.
  return { ...acciones, ocupado: Object.values(acciones).some(({ isPending }) => isPending) };
}
