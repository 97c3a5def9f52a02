import { keepPreviousData, useQuery } from '@tanstack/react-query';

import { queryClient } from '@/shared/query/queryClient';

import { getRecientes, searchContactos } from './services/busqueda';
import { getCentros } from './services/centros';

const BUSQUEDA_KEY = ['contactos-search'];
const RECIENTES_KEY = ['contactos-recientes'];

/** Fewer characters than these are not searched for. */
export const MINIMO_BUSQUEDA = 3;

/** The answer to the text before stays while the next one loads, also under a text that is too short to be sent. */
export const useContactos = (q: string, limit = 20, centro: number | null = null) =>
  useQuery({
    queryKey: [...BUSQUEDA_KEY, q, centro],
    queryFn: () => searchContactos(q, limit, centro),
    enabled: q.length >= MINIMO_BUSQUEDA,
    staleTime: 30_000,
    placeholderData: keepPreviousData,
  });

export const useContactosRecientes = (limit = 20) =>
  useQuery({
    queryKey: RECIENTES_KEY,
    queryFn: () => getRecientes(limit),
    staleTime: 60_000,
    refetchOnWindowFocus: true,
  });

/** After a write. The searches too: the one that led to a new contact must not offer to create it again. */
export function invalidarContactos(cambiado?: number) {
  const claves = [RECIENTES_KEY, BUSQUEDA_KEY, ...(cambiado ? [['contacto', cambiado]] : [])];
  for (const queryKey of claves) void queryClient.invalidateQueries({ queryKey });
}

export const useCentros = (servicio: string) =>
  useQuery({ queryKey: ['centros', servicio], queryFn: () => getCentros(servicio) });
