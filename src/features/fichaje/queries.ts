import { useQuery } from '@tanstack/react-query';

import { useAuthStore } from '@/shared/session/useAuthStore';

import { fetchFotoAlumno } from './services/fotoAlumno';

/** A photo is kept for an hour; one that did not come is asked for again after a minute. */
export const useFotoAlumno = (inscripcionId: number) =>
  useQuery({
    queryKey: ['foto-alumno', 'v2', inscripcionId],
    queryFn: () => fetchFotoAlumno(inscripcionId),
    enabled: useAuthStore((state) => Boolean(state.accessToken)),
    retry: false,
    staleTime: ({ state }) => (state.data ? 3_600_000 : 60_000),
  });
