/*
 * Fetches the home panel's figures for the active company, one cache entry per company and period,
 * fresh for a minute; without a company nothing is requested.
 */
import { useQuery } from '@tanstack/react-query';

import type { Periodo } from '@/shared/format/periodos';

import { claveFinance } from '../jobs/cache/grupos';
import { anteriorDe } from '../rules/anteriorDe';
import { getInicio } from '../services/inicio';
import { useEmpresaActiva } from '../store';

/**
 * The year enters the key only for 'anio': 2023 and 2024 are then two entries, while any other
 * period shares one.
 */
const INICIO_QUERY_KEY = (empresa: string | null, periodo: Periodo, anio: number) =>
  claveFinance('inicio', empresa, periodo, periodo === 'anio' ? anio : null);

/** All figures of the home panel. Every write to the books invalidates them. */
export function useInicio(periodo: Periodo, anio: number) {
  const empresa = useEmpresaActiva();
  return useQuery({
    queryKey: INICIO_QUERY_KEY(empresa, periodo, anio),
    queryFn: () => getInicio(empresa, periodo, anio),
    enabled: empresa !== null,
    staleTime: 60_000,
    placeholderData: anteriorDe(empresa),
  });
}
