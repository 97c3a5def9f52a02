import { type QueryClient, queryOptions, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { statusDe } from '@/shared/api/statusDe';
import { retries } from '@/shared/query/retries';

import { getAulaAcceso } from './services/acceso';
import {
  desmarcarAprendizaje,
  getAprende,
  getArticuloAprende,
  getCurso,
  getTeoria,
  marcarAprendizaje,
  type TipoMarca,
} from './services/aprende';
import {
  type CambioLiga,
  getLiga,
  getPanelGamificacion,
  updatePerfilGamificacion,
} from './services/gamificacion';
import { getOnboarding, saveOnboarding } from './services/onboarding';
import { getPreparacion } from './services/preparacion';
import { ACCESO_KEY, conToken, renovarAcceso, tokenVigente } from './jobs/studentToken';

const MINUTO = 60_000;

export const aulaKeys = {
  acceso: ACCESO_KEY,
  onboarding: ['aula', 'onboarding'],
  gamificacion: ['aula', 'gamificacion'],
  panel: ['aula', 'gamificacion', 'panel'],
  liga: ['aula', 'gamificacion', 'liga'],
  preparacion: (categoriaId: number | null) => ['aula', 'preparacion', categoriaId],
} as const;

export const aprendeKeys = {
  root: ['aula', 'aprende'],
  portada: (token: string | undefined) => ['aula', 'aprende', token],
  curso: (cursoId: number | null | undefined) => ['aula', 'aprende', 'curso', cursoId],
} as const;

export const useAulaAcceso = () =>
  useQuery({ queryKey: aulaKeys.acceso, queryFn: getAulaAcceso, staleTime: 30 * MINUTO, retry: retries(1) });

/** The access that the cache holds decides nothing until it has been read again. */
export const invalidarAcceso = (client: QueryClient) =>
  client.invalidateQueries({ queryKey: aulaKeys.acceso });

/** What "Reintentar" does for a query under "/aula/". */
export function useReintentar({ error, refetch }: { error: unknown; refetch: () => Promise<unknown> }) {
  const client = useQueryClient();
  return async () => {
    if (statusDe(error) === 401) await renovarAcceso(client).catch(() => undefined);
    await refetch();
  };
}

export const usePreparacion = (categoriaId: number | null, token: string | undefined) =>
  useQuery({
    queryKey: aulaKeys.preparacion(categoriaId),
    queryFn: ({ client }) => getPreparacion(categoriaId!, tokenVigente(client, token!)),
    enabled: categoriaId !== null && Boolean(token),
    staleTime: 5 * MINUTO,
  });

export const useOnboarding = (enabled = true) =>
  useQuery({
    queryKey: aulaKeys.onboarding,
    queryFn: getOnboarding,
    enabled,
    staleTime: 5 * MINUTO,
    retry: false,
  });

export function useSaveOnboarding() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: saveOnboarding,
    onSuccess: () => {
      // Known at once: a guard that still read "not completed" would send the student back into the wizard.
      client.setQueryData(aulaKeys.onboarding, (antes: object | undefined) => ({
        ...antes,
        completed: true,
      }));
      void client.invalidateQueries({ queryKey: aulaKeys.onboarding });
    },
  });
}

export const useAprende = (token: string | undefined) =>
  useQuery({
    queryKey: aprendeKeys.portada(token),
    queryFn: ({ client }) => getAprende(tokenVigente(client, token!)),
    enabled: Boolean(token),
    staleTime: 5 * MINUTO,
  });

const cursoQuery = (token: string | undefined, cursoId: number | null | undefined) =>
  queryOptions({
    queryKey: aprendeKeys.curso(cursoId),
    queryFn: ({ client }) => getCurso(tokenVigente(client, token!), cursoId!),
    enabled: Boolean(token) && Number.isFinite(cursoId),
    staleTime: 5 * MINUTO,
  });

export const useCurso = (token: string | undefined, cursoId: number | null | undefined) =>
  useQuery(cursoQuery(token, cursoId));

/** Fetches the courses on the front page ahead: whichever is opened is there at once. */
export function usePrecargarCursos(token: string | undefined, cursos: { id: number }[] | undefined) {
  const client = useQueryClient();
  useEffect(() => {
    if (token) cursos?.forEach(({ id }) => void client.prefetchQuery(cursoQuery(token, id)));
  }, [client, token, cursos]);
}

/** The front page, every course and every article. */
export const invalidarAprende = (client: QueryClient) =>
  client.invalidateQueries({ queryKey: aprendeKeys.root });

export function useMarcarAprendido() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: ({ tipo, id, marcar }: { tipo: TipoMarca; id: number; marcar: boolean }) =>
      conToken(client)((token) => (marcar ? marcarAprendizaje : desmarcarAprendizaje)(token, tipo, id)),
    onSuccess: (_, { tipo }) => {
      const releido = invalidarAprende(client);
      // The button of a topic turns with what the course says, so its request lasts until that has been read again.
      return tipo === 'tema' ? releido : undefined;
    },
  });
}

export const usePanelGamificacion = (token: string | undefined) =>
  useQuery({
    queryKey: aulaKeys.panel,
    queryFn: ({ client }) => getPanelGamificacion(tokenVigente(client, token!)),
    enabled: Boolean(token),
    staleTime: MINUTO,
  });

export const useLiga = (token: string | undefined) =>
  useQuery({
    queryKey: aulaKeys.liga,
    queryFn: ({ client }) => getLiga(tokenVigente(client, token!)),
    enabled: Boolean(token),
    staleTime: MINUTO,
  });

/** Joins or leaves the weekly league; done once the new standing has been read. */
export function useGuardarLiga() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (cambio: CambioLiga) => conToken(client)((token) => updatePerfilGamificacion(cambio, token)),
    onSuccess: () => client.invalidateQueries({ queryKey: aulaKeys.gamificacion }),
  });
}

export const useTeoria = (token: string | undefined, mazoId: number | null) =>
  useQuery({
    queryKey: ['aula', 'teoria', mazoId],
    queryFn: ({ client }) => getTeoria(tokenVigente(client, token!), mazoId!),
    enabled: Boolean(token) && mazoId !== null,
    staleTime: 30 * MINUTO,
    retry: retries(1),
  });

export const useArticulo = (token: string | undefined, articuloId: number | null) =>
  useQuery({
    queryKey: [...aprendeKeys.root, 'articulo', articuloId],
    queryFn: ({ client }) => getArticuloAprende(tokenVigente(client, token!), articuloId!),
    enabled: Boolean(token) && articuloId !== null,
    staleTime: 30 * MINUTO,
    retry: retries(1),
  });
