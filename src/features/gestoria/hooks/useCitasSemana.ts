import { queryOptions, useQuery } from '@tanstack/react-query';

import { isoDe } from '@/shared/format/calendario';

import { fetchCitasSemana } from '../services/citas';

/** The platform has no call for one appointment: its detail looks for it in every answer under this key. */
export const CITAS = ['gestoria', 'citas'];

export const consultaCitas = (from: string, to: string) =>
  queryOptions({
    queryKey: [...CITAS, from, to],
    queryFn: () => fetchCitasSemana(from, to),
    staleTime: 60_000,
    refetchOnWindowFocus: true,
  });

export const useCitasSemana = (from: Date, to: Date, enabled = true) =>
  useQuery({ ...consultaCitas(isoDe(from), isoDe(to)), enabled });
