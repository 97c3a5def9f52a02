/*
 * Wraps the staff, payslip and payment services in queries with a set time of freshness; the keys
 * equal those in `queries.ts`, so the hooks of both share cache entries.
 */
import { useQuery } from '@tanstack/react-query';

import { fetchNominas, type Periodo } from '../services/nominas';
import { fetchPagos } from '../services/pagos';
import { fetchPersonal } from '../services/personal';

const MINUTE = 60_000;

export const usePersonal = () =>
  useQuery({ queryKey: ['personal'], queryFn: fetchPersonal, staleTime: 10 * MINUTE });

export const useNominas = (periodo: Periodo) =>
  useQuery({ queryKey: ['nominas', periodo], queryFn: () => fetchNominas(periodo), staleTime: 10 * MINUTE });

export const usePagos = () => useQuery({ queryKey: ['pagos'], queryFn: fetchPagos, staleTime: 5 * MINUTE });
