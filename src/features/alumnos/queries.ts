/*
 * Binds the student data to the query cache. Reading and grading a card meet at the same key,
 * fichaKey, so a grading shows wherever that card is read.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';

import { fetchClasesHistoricoAlumno, fetchMatriculasAlumno } from '@/features/agenda';

import { evaluar, fichaKey, hayEvaluacionesAbiertas } from './jobs/evaluaciones';
import { type AnclaFicha, type EvaluacionFicha, fetchFicha, type FichaDgt } from './services/ficha';

export const useHistoricoAlumno = (personaId: number) =>
  useQuery({
    queryKey: ['profesor', 'alumno', personaId, 'clases-historico'],
    queryFn: () => fetchClasesHistoricoAlumno(personaId),
    staleTime: 300_000,
  });

export const useMatriculasAlumno = (personaId: number) =>
  useQuery({
    queryKey: ['profesor', 'alumno', personaId, 'matriculas'],
    queryFn: () => fetchMatriculasAlumno(personaId),
    staleTime: 60_000,
  });

/**
 * While gradings are open, a refetch resolves to the cached card. Once none is left, or nothing is
 * cached, the request is made.
 */
export const useFichaDgt = (ancla: AnclaFicha) =>
  useQuery({
    queryKey: fichaKey(ancla),
    // An answer would lack the gradings that are on their way; the last of them has the card fetched.
    queryFn: ({ client, queryKey }) =>
      (hayEvaluacionesAbiertas(client, ancla) && client.getQueryData<FichaDgt>(queryKey)) ||
      fetchFicha(ancla),
    staleTime: 120_000,
  });

/**
 * The returned promise rejects when a grading is refused, so callers must handle that.
 */
export function useEvaluarFicha(ancla: AnclaFicha) {
  const cache = useQueryClient();
  return (evaluacion: EvaluacionFicha) => evaluar(cache, ancla, evaluacion);
}
