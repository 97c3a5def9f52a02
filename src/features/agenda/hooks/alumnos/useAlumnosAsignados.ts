/*
 * Reads the assigned students under one shared key, fresh for five minutes.
 */
import { useQuery } from '@tanstack/react-query';

import { fetchAlumnosAsignados } from '../../services/alumnos';

export const useAlumnosAsignados = () =>
  useQuery({ queryKey: ['profesor', 'alumnos'], queryFn: fetchAlumnosAsignados, staleTime: 300_000 });
