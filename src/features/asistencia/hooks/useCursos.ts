/*
 * Keeps one cached course list per set of filters, fresh for five minutes.
 */
import { useQuery } from '@tanstack/react-query';

import { fetchCursos, type FiltrosCursos } from '../services/cursos';

export const useCursos = (filtros?: FiltrosCursos) =>
  useQuery({
    queryKey: ['formacion-cursos', filtros],
    queryFn: () => fetchCursos(filtros),
    staleTime: 300_000,
  });
