import { keepPreviousData, skipToken, useQuery } from '@tanstack/react-query';

import { fetchFlota, fetchProfesores } from './services/escuela';
import { fetchHorasProfesor } from './services/horas';
import { fetchInscripciones, type FiltrosInscripciones } from './services/inscripciones';
import { fetchNominas, type Periodo } from './services/nominas';
import { fetchPagos } from './services/pagos';
import { fetchPersonal } from './services/personal';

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
