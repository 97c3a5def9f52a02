import { skipToken, useQuery } from '@tanstack/react-query';
import { useId } from 'react';

import { fetchTramiteDetalle } from '../services/tramites';

/**
 * The procedure as the platform holds it when the caller opens. Each caller has its own answer, which stays as it
 * came: the capture that was opened on it must not be taken away by a later one.
 */
export function useTramiteDetalle(tramiteId: number | null) {
  const lector = useId();
  return useQuery({
    queryKey: ['gestoria', 'tramite', tramiteId, lector],
    queryFn: tramiteId === null ? skipToken : () => fetchTramiteDetalle(tramiteId),
    gcTime: 0,
    retry: false,
    refetchOnReconnect: false,
    refetchOnWindowFocus: false,
  });
}
