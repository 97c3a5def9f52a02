import { skipToken, useQuery } from '@tanstack/react-query';

import { fetchSesionesHoy } from '@/features/asistencia';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { cursosUnicos } from './rules/turnos';
import { fetchFotoAlumno } from './jobs/fotoAlumno';
import { fetchModoFichaje } from './services/profesor';
import type { Fase } from './types';

export const useCursosDeHoy = (fecha: string) =>
  useQuery({
    queryKey: ['fichaje-profesor', 'sesiones-hoy', fecha],
    queryFn: fetchSesionesHoy,
    select: ({ sesiones }) => cursosUnicos(sesiones),
    staleTime: 120_000,
  });

/** `pedidoEn` (ms): the answer knows of every event that the platform had taken by then. */
async function leerDia(cursoId: number, fecha: string) {
  const pedidoEn = Date.now();
  return { ...(await fetchModoFichaje(cursoId, fecha)), pedidoEn };
}

/** The phase is part of the key, so that the day is read again when clocking starts and when it ends. */
export const useDiaDelCurso = (cursoId: number | null, fecha: string, fase: Fase, enabled: boolean) =>
  useQuery({
    queryKey: ['fichaje-profesor', 'modo', cursoId ?? 0, fase, fecha],
    queryFn: cursoId === null ? skipToken : () => leerDia(cursoId, fecha),
    enabled,
    staleTime: 30_000,
  });

/** A photo is kept for an hour; one that did not come is asked for again after a minute. */
export const useFotoAlumno = (inscripcionId: number) =>
  useQuery({
    queryKey: ['foto-alumno', 'v2', inscripcionId],
    queryFn: () => fetchFotoAlumno(inscripcionId),
    enabled: useAuthStore((state) => Boolean(state.accessToken)),
    retry: false,
    staleTime: ({ state }) => (state.data ? 3_600_000 : 60_000),
  });
