/*
 * Binds the services of this feature to TanStack Query. Filters, periods and ids go into the query
 * key, so each value has its own cache entry, and components that use the same key share one
 * result. `staleTime`, in milliseconds, sets how long an answer counts as fresh. The queries about
 * today build their key through `useClaveHoy`.
 */
import { keepPreviousData, skipToken, useQuery } from '@tanstack/react-query';

import { useTodayKey } from '@/shared/hooks/useTodayKey';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { fetchCount, fetchFormacionStats, type ListaContada } from './services/contadores';
import { fetchFlota, fetchProfesores } from './services/escuela';
import { fetchHorasProfesor } from './services/horas';
import { fetchClasesHoy, fetchHoy } from './services/hoy';
import { fetchInscripciones, type FiltrosInscripciones } from './services/inscripciones';
import { fetchNominas, type Periodo } from './services/nominas';
import { fetchPagos } from './services/pagos';
import { fetchPersonal } from './services/personal';

/**
 * No `staleTime` is set here, so the default of the query client applies.
 */
export const useVehiculos = () => useQuery({ queryKey: ['vehiculos'], queryFn: fetchFlota });

export const useProfesores = () => useQuery({ queryKey: ['profesores'], queryFn: fetchProfesores });

/** The rows of the former search stand until those of the new one have come. */
export const useInscripciones = (filtros?: FiltrosInscripciones) =>
  useQuery({
    queryKey: ['formacion-inscripciones', filtros],
    queryFn: () => fetchInscripciones(filtros),
    staleTime: 300_000,
    placeholderData: keepPreviousData,
  });

/**
 * Without a person there is nothing to ask: `skipToken` keeps the query idle, and the test lets
 * TypeScript see `personaId` as a number in the other branch.
 */
export const useHorasProfesor = (personaId: number | null, mes: string) =>
  useQuery({
    queryKey: ['profesor-horas', personaId, mes],
    queryFn: personaId === null ? skipToken : () => fetchHorasProfesor(personaId, mes),
  });

export const usePersonal = () =>
  useQuery({ queryKey: ['personal'], queryFn: fetchPersonal, staleTime: 600_000 });

export const useNominas = (periodo: Periodo) =>
  useQuery({ queryKey: ['nominas', periodo], queryFn: () => fetchNominas(periodo), staleTime: 600_000 });

export const usePagos = () => useQuery({ queryKey: ['pagos'], queryFn: fetchPagos, staleTime: 300_000 });

export const useFormacionStats = (enabled = true) =>
  useQuery({ queryKey: ['formacion-stats'], queryFn: fetchFormacionStats, staleTime: 600_000, enabled });

/**
 * Only `key` identifies the count in the cache, not `lista`, so each list needs a key of its own.
 */
export const useCount = (key: string, lista: ListaContada, enabled = true) =>
  useQuery({ queryKey: [key], queryFn: () => fetchCount(lista), staleTime: 600_000, enabled });

/** Another identity, centre or day is another answer: the former one never stands in for it. */
function useClaveHoy(que: string, centroId: number | null) {
  // With no active identity, 0 fills the place and the key keeps its shape.
  const identidadId = useAuthStore(({ identidadActiva }) => identidadActiva?.id ?? 0);
  // `que` keeps the two queries of one day apart. The common first element lets a single
  // invalidation of `['inicio']` reach both, for all identities and centres.
  return ['inicio', que, identidadId, centroId, useTodayKey()];
}

/**
 * The centre goes into the key and to the service alike; null is passed on as it is.
 */
export function useHoy(centroId: number | null, enabled = true) {
  const queryKey = useClaveHoy('hoy', centroId);
  return useQuery({ queryKey, queryFn: () => fetchHoy(centroId), staleTime: 60_000, enabled });
}

/**
 * This one has no `enabled` switch, so mounting a component that uses it is enough to ask.
 */
export function useClasesHoy(centroId: number | null) {
  const queryKey = useClaveHoy('clases-hoy', centroId);
  return useQuery({ queryKey, queryFn: () => fetchClasesHoy(centroId), staleTime: 60_000 });
}
