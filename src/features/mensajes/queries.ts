/*
 * Joins the message services to the query cache. Both lists of conversations share a key prefix,
 * so one invalidation reaches active and archived alike, while a thread is cached by student. The
 * mutations write no data into the cache themselves: on success they mark entries stale, and the
 * queries in use fetch again.
 */
import { type QueryClient, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';

import type { Envio } from './rules/envio';
import {
  archivarConversacion,
  desarchivarConversacion,
  getConversaciones,
  getHilo,
  postRespuesta,
} from './services/mensajes';

const conversacionesKey = ['profesor', 'mensajes', 'conversaciones'];
const hiloKey = (alumnoId: number) => ['profesor', 'mensajes', 'hilo', alumnoId];

export const invalidarConversaciones = (cache: QueryClient) =>
  void cache.invalidateQueries({ queryKey: conversacionesKey });

/**
 * Only the active list polls. Within ten seconds of a fetch, another component that mounts with
 * the same list gets the cached rows without a new request.
 */
export const useConversaciones = (archivadas = false) =>
  useQuery({
    queryKey: [...conversacionesKey, archivadas ? 'archivadas' : 'activas'],
    queryFn: () => getConversaciones(archivadas),
    refetchInterval: archivadas ? false : 30_000,
    staleTime: 10_000,
  });

export const useTotalNoLeidos = () => useConversaciones().data?.total_no_leidos ?? 0;

export const useHilo = (alumnoId: number) =>
  useQuery({
    queryKey: hiloKey(alumnoId),
    queryFn: () => getHilo(alumnoId),
    refetchInterval: 20_000,
    // A notification must lead to its message, however recently the thread was read.
    refetchOnMount: 'always',
  });

export function useResponder(alumnoId: number) {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: ({ texto, claseId, clientMsgId }: Envio) =>
      postRespuesta(alumnoId, texto, claseId, clientMsgId),
    // The thread lacks the new message and the lists its text. Neither refetch is awaited, so the
    // mutation settles without waiting for them.
    onSuccess() {
      void cache.invalidateQueries({ queryKey: hiloKey(alumnoId) });
      invalidarConversaciones(cache);
    },
  });
}

export function useArchivarConversacion() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: ({ alumnoId, archivar }: { alumnoId: number; archivar: boolean }) =>
      archivar ? archivarConversacion(alumnoId) : desarchivarConversacion(alumnoId),
    onSuccess: () => invalidarConversaciones(cache),
  });
}
