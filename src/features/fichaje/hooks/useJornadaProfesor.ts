import { skipToken, useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

import { fetchFotosReferencia, getFotoUrl } from '@/features/asistencia';
import { useAuthStore } from '@/shared/session/useAuthStore';

import type { FuenteFotos } from '../jobs/caras';
import { CARPETA_PROFESOR } from '../jobs/fotosProfesor';
import { useCaras } from './useCaras';

const FOTOS: FuenteFotos = {
  carpeta: CARPETA_PROFESOR,
  url: (inscripcionId) => getFotoUrl(inscripcionId),
  async credencial(): Promise<Record<string, string>> {
    const { accessToken } = useAuthStore.getState();
    return accessToken ? { Authorization: `Bearer ${accessToken}` } : {};
  },
};

/** The students of one course, never those of the course before, and with `facial` their reference faces. */
export function useJornadaProfesor(cursoId: number | null | undefined, { facial = false } = {}) {
  const { data, dataUpdatedAt, isFetching, isError, refetch } = useQuery({
    queryKey: ['fichaje-profesor', 'alumnos', cursoId ?? 0],
    queryFn: cursoId ? () => fetchFotosReferencia(cursoId) : skipToken,
    staleTime: 0,
    retry: false,
    // A load takes the camera away: none starts behind the instructor's back.
    refetchOnReconnect: false,
    refetchOnWindowFocus: false,
  });
  const roster = data?.fotos ?? [];

  function reload() {
    if (cursoId) void refetch({ cancelRefetch: false });
  }
  // The photos are fetched outside the client, with a token that this load renews if need be.
  const alVolverseFacial = useEffectEvent(reload);
  useEffect(() => {
    if (facial) alVolverseFacial();
  }, [facial]);

  const conFoto = facial ? roster.filter((fila) => fila.foto_url).map((fila) => fila.id_inscripcion) : [];
  const caras = useCaras(FOTOS, conFoto, dataUpdatedAt);
  return { roster, isLoading: isFetching, error: isError ? ('red' as const) : null, reload, ...caras };
}
