import { useQuery } from '@tanstack/react-query';

import { queryClient } from '@/shared/query/queryClient';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { diaTrasEventos } from './rules/tiempo';
import { type EstadoJornada, type EventoJornada, fetchJornada } from './services/jornada';
import { useJornadaStore } from './store';

const queryKey = ['jornada', 'oficina'];

/** Each read keeps the homes' "Mi jornada" entry in step. */
async function leerJornada() {
  const email = useAuthStore.getState().user?.email;
  const dia = await fetchJornada();
  if (email) useJornadaStore.getState().setSujeto(email, dia.sujeto);
  return dia;
}

export const useMiJornada = () => useQuery({ queryKey, queryFn: leerJornada, staleTime: 30_000 });

/** Invalidating alone would join a first read that is still on its way, and show the day as it was before the tap. */
export async function releerJornada() {
  await queryClient.cancelQueries({ queryKey });
  await queryClient.invalidateQueries({ queryKey });
}

/** For a tap that the platform took: until the next read arrives, the button would else offer the same tap again. */
export const anotarEnJornada = (evento: EventoJornada) =>
  queryClient.setQueryData<EstadoJornada>(
    queryKey,
    (dia) => dia && { ...dia, ...diaTrasEventos(dia, [evento]) },
  );
