import { useQuery } from '@tanstack/react-query';

import { isoDe } from '@/shared/format/calendario';
import { queryClient } from '@/shared/query/queryClient';

import type { Citas } from '../services/citas';
import { CITAS, consultaCitas } from './useCitasSemana';

const citaDe = (respuesta: Citas | undefined, id: number) => respuesta?.citas.find((cita) => cita.id === id);

/** As the newest answer has it: the home's may be hours older than the week from which it was opened. */
const enCache = (id: number) =>
  queryClient
    .getQueryCache()
    .findAll({ queryKey: CITAS })
    .sort((una, otra) => otra.state.dataUpdatedAt - una.state.dataUpdatedAt)
    .map(({ state }) => citaDe(state.data as Citas | undefined, id))
    .find(Boolean);

/** The home's summary names today's appointments without loading them, and may know of one that the cache does not. */
async function entreLasDeHoy(id: number) {
  const hoy = isoDe(new Date());
  return citaDe(await queryClient.fetchQuery({ ...consultaCitas(hoy, hoy), staleTime: 0 }), id) ?? null;
}

/** Looked up once for each opening. Null when no answer holds it. */
export const useCita = (id: number) =>
  useQuery({
    queryKey: ['gestoria', 'cita', id],
    initialData: () => enCache(id),
    queryFn: () => entreLasDeHoy(id),
    staleTime: Infinity,
    gcTime: 0,
    retry: false,
  });
