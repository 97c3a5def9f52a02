import { useQuery } from '@tanstack/react-query';

import { isApiError } from '@/shared/api/ApiError';
import { queryClient } from '@/shared/query/queryClient';
import { retries } from '@/shared/query/retries';

import { tokenUsable } from './rules/enlace';
import { fetchReciboPublico } from './services/firma';
import { fetchRecibo, fetchRecibos } from './services/recibos';

const RECIBOS = ['recibos'];

export const useRecibos = () =>
  useQuery({ queryKey: RECIBOS, queryFn: fetchRecibos, staleTime: 0, gcTime: 0, refetchOnMount: 'always' });

export const useRecibo = (id: string) =>
  useQuery({
    queryKey: ['recibo', id],
    queryFn: () => fetchRecibo(id),
    gcTime: 0,
    // An id that makes no path fails before anything is sent, and would do so again.
    retry: (failures, error) => isApiError(error) && retries(2)(failures, error),
  });

/** Asked once for each opening of a link: a later answer must not take the pad from under the receiver's finger. */
export const useReciboPublico = (token: string) =>
  useQuery({
    queryKey: ['recibo-publico', token],
    queryFn: () => fetchReciboPublico(token),
    enabled: tokenUsable(token),
    gcTime: 0,
    retry: false,
    refetchOnReconnect: (query) => query.state.data === undefined,
    refetchOnWindowFocus: false,
    meta: { deNadie: true },
  });

export const invalidarRecibos = () => void queryClient.invalidateQueries({ queryKey: RECIBOS });

/** Settles when the open detail has its new answer, or has failed to get one. */
export const recargarRecibo = (id: string) => queryClient.invalidateQueries({ queryKey: ['recibo', id] });
