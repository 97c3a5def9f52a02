import { skipToken, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';

import { anteriorDe, useEmpresaActiva, useListaPaginada } from '@/features/finanzas/base';
import type { Periodo } from '@/shared/format/periodos';

import {
  corregirTercero,
  type CuerpoCorreccion,
  type FiltrosTerceros,
  getTercero,
  listarTerceros,
} from './services/terceros';

const TERCEROS_QUERY_KEY = (empresa: string | null, filtros: FiltrosTerceros) => [
  'finance',
  'terceros',
  empresa,
  filtros,
];
const TERCERO_QUERY_KEY = (empresa: string | null, id: number | null, periodo: Periodo, anio: number) => [
  'finance',
  'tercero',
  empresa,
  id,
  periodo,
  periodo === 'anio' ? anio : null,
];

export function useTerceros(filtros: FiltrosTerceros) {
  const empresa = useEmpresaActiva();
  return useListaPaginada({
    queryKey: TERCEROS_QUERY_KEY(empresa, filtros),
    queryFn: () => listarTerceros(filtros),
    staleTime: 300_000,
  });
}

export function useTercero(id: number | null, periodo: Periodo, anio: number) {
  const empresa = useEmpresaActiva();
  return useQuery({
    queryKey: TERCERO_QUERY_KEY(empresa, id, periodo, anio),
    queryFn: empresa && id ? () => getTercero(id, periodo, anio) : skipToken,
    staleTime: 60_000,
    placeholderData: anteriorDe(empresa),
  });
}

/** Whatever may show a third party's name. */
const CON_SU_NOMBRE = [
  'tercero',
  'terceros',
  'compras',
  'compras-resumen',
  'ventas',
  'ventas-resumen',
  'ventas-clientes',
  'recibidas',
  'recibida',
  'venta',
  'proveedores',
  'inicio',
];

/** It has ended once what is on screen has been fetched again. */
export function useCorregirTercero(id: number) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (cuerpo: CuerpoCorreccion) => corregirTercero(id, cuerpo),
    onSuccess: () =>
      Promise.all(CON_SU_NOMBRE.map((grupo) => client.invalidateQueries({ queryKey: ['finance', grupo] }))),
  });
}
