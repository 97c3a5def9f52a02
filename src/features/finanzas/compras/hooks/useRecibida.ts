/*
 * Reads one received invoice through the query cache, and fetches only while a company is active
 * and the id is above zero.
 */
import { skipToken, useQuery } from '@tanstack/react-query';

import { useEmpresaActiva } from '@/features/finanzas/base';

import { RECIBIDA_QUERY_KEY } from '../queries';
import { getRecibida } from '../services/recibidas';

/** One received invoice. Without an id it stays pending. */
export function useRecibida(id: number | null) {
  const empresa = useEmpresaActiva();
  // Data counts as fresh for 30 seconds.
  return useQuery({
    queryKey: RECIBIDA_QUERY_KEY(id),
    queryFn: id !== null && id > 0 ? () => getRecibida(id) : skipToken,
    enabled: empresa !== null,
    staleTime: 30_000,
  });
}
