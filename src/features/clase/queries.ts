import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { fetchRecorridoMapa, getInicioEstado, getRecorridoClase, type Recorrido } from '@/features/recorrido';
import { isApiError } from '@/shared/api/ApiError';
import { claseKeys } from '@/shared/query/claseKeys';

import { fetchSesionAlumnos } from './services/firmas/sesiones';
import { getKmEstado } from './services/km';

const MINUTO = 60_000;

export const useInicioClase = (claseId: number, enabled: boolean) =>
  useQuery({
    queryKey: claseKeys.inicio(claseId),
    queryFn: () => getInicioEstado(claseId),
    staleTime: MINUTO,
    enabled,
  });

/** The route of a class, read again every minute while it grows. One that the platform lacks is not asked for twice. */
export function useRecorridoClase(claseId: number) {
  const [noExiste, setNoExiste] = useState(false);
  return useQuery({
    queryKey: claseKeys.recorrido(claseId),
    queryFn: () =>
      getRecorridoClase(claseId).catch((error: unknown) => {
        if (!isApiError(error) || error.status !== 404) throw error;
        setNoExiste(true);
        return null;
      }),
    staleTime: MINUTO,
    retry: false,
    refetchInterval: ({ state }) => (state.data?.estado === 'parcial' ? MINUTO : false),
    enabled: !noExiste,
  }).data;
}

/** A new picture whenever the route has grown or ended; the one before stays until it is there. */
export const useRecorridoMapa = (claseId: number, { traza, estado }: Recorrido) =>
  useQuery({
    queryKey: [...claseKeys.clase(claseId), 'recorrido-mapa', traza.length, estado],
    queryFn: () => fetchRecorridoMapa(claseId),
    staleTime: MINUTO,
    retry: false,
    placeholderData: keepPreviousData,
  }).data;

export const useKmClase = (claseId: number) =>
  useQuery({ queryKey: claseKeys.km(claseId), queryFn: () => getKmEstado(claseId), staleTime: 5 * MINUTO });

export const sesionKey = (idSesion: number) => ['profesor', 'sesion', idSesion];

export const useSesionAlumnos = (idSesion: number, enabled: boolean) =>
  useQuery({
    queryKey: sesionKey(idSesion),
    queryFn: () => fetchSesionAlumnos(idSesion),
    staleTime: 0,
    enabled,
  });
