import { useQuery } from '@tanstack/react-query';

import { queryClient } from '@/shared/query/queryClient';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { diaDe, diaTrasEventos, type Jornada, sinEmpezar } from './rules/tiempo';
import { type EventoJornada, fetchJornada } from './services/jornada';
import { useJornadaStore } from './store';

const JORNADA = ['jornada', 'oficina'];
const claveDe = (dia: string) => [...JORNADA, dia];

/** Each read keeps the homes' "Mi jornada" entry in step. */
async function leerJornada(): Promise<Jornada> {
  const email = useAuthStore.getState().user?.email;
  const dia = await fetchJornada();
  if (email) useJornadaStore.getState().setSujeto(email, dia.sujeto);
  return dia;
}

/** Whoever opened the screen yesterday can clock in today before the platform answers. */
const desdeAyer = () =>
  queryClient
    .getQueriesData<Jornada>({ queryKey: JORNADA })
    .flatMap(([, dia]) => (dia ? [sinEmpezar(dia)] : []))
    .at(-1);

export const useMiJornada = (dia: string) =>
  useQuery({
    queryKey: claveDe(dia),
    queryFn: leerJornada,
    staleTime: 30_000,
    initialData: desdeAyer,
    initialDataUpdatedAt: 0,
  });

/** Invalidating alone would join a first read that is still on its way, and show the day as it was before the tap. */
export async function releerJornada() {
  await queryClient.cancelQueries({ queryKey: JORNADA });
  await queryClient.invalidateQueries({ queryKey: JORNADA });
}

/** For a tap that the platform took: until the next read arrives, the button would else offer the same tap again. */
export const anotarEnJornada = (evento: EventoJornada) =>
  queryClient.setQueryData<Jornada>(
    claveDe(diaDe(evento)),
    (dia) => dia && { ...dia, ...diaTrasEventos(dia, [evento]) },
  );
