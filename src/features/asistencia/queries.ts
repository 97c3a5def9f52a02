/*
 * Reads the data of the attendance screens through React Query and keeps the cached roll in step
 * with what was sent. Hooks, writer and invalidators take a roll's key from the same place, so
 * they meet at one cache entry. Once a batch is posted, `guardarLista` has the sent rows laid over
 * that entry, and the screen needs no new fetch to show them.
 */
import { useQuery } from '@tanstack/react-query';

import { useTodayKey } from '@/shared/hooks/useTodayKey';
import { queryClient } from '@/shared/query/queryClient';

import { alumnosDe, conMarcas, marcasDe } from './rules/lista';
import { fetchCurso } from './services/cursos';
import { fetchDocumentoCurso, INFORME, type TipoDocumento } from './services/documentos';
import { fetchSesionAsistencia } from './services/listas';
import { fetchSesionesHoy } from './services/sesiones';
import type { IdsSesion, RegistroAsistencia } from './types';

/**
 * Today's sessions and the rolls share the first element 'asistencia', so one prefix reaches both;
 * the documents start with another and stay out of it.
 */
export const asistenciaKeys = {
  hoy: (dia: string) => ['asistencia', 'sesiones-hoy', dia],
  sesion: ({ cursoId, sesionId }: IdsSesion) => ['asistencia', 'sesion', cursoId, sesionId],
  documento: (cursoId: number, tipo: TipoDocumento) => ['formacion-curso-documento', cursoId, tipo],
};

/**
 * The day is in the key, so a new day starts with its own entry instead of yesterday's sessions.
 */
export const useSesionesHoy = () =>
  useQuery({ queryKey: asistenciaKeys.hoy(useTodayKey()), queryFn: fetchSesionesHoy, staleTime: 120_000 });

async function cargarLista({ cursoId, sesionId }: IdsSesion) {
  const lista = await fetchSesionAsistencia(cursoId, sesionId);
  return { sesion: lista.sesion, alumnos: alumnosDe(lista) };
}

export const useListaSesion = (ids: IdsSesion) =>
  useQuery({ queryKey: asistenciaKeys.sesion(ids), queryFn: () => cargarLista(ids) });

/** The platform holds these rows now: the roll shows them until a fetch that began after this has come. */
export async function anotarEnviados(ids: IdsSesion, registros: RegistroAsistencia[]) {
  const queryKey = asistenciaKeys.sesion(ids);
  // Must come before the write: a fetch already under way may have read the rows as they were
  // before the save, and would put them back over the marks.
  await queryClient.cancelQueries({ queryKey });
  // With no roll in the cache the updater gives undefined, and React Query then writes nothing.
  queryClient.setQueryData<Awaited<ReturnType<typeof cargarLista>>>(
    queryKey,
    (lista) => lista && { ...lista, alumnos: conMarcas(lista.alumnos, marcasDe(registros)) },
  );
}

export const invalidarAsistencia = () => void queryClient.invalidateQueries({ queryKey: ['asistencia'] });

export const invalidarLista = (ids: IdsSesion) =>
  void queryClient.invalidateQueries({ queryKey: asistenciaKeys.sesion(ids) });

/**
 * An id of 0 never asks the platform.
 */
export const useCurso = (id: number) =>
  useQuery({ queryKey: ['formacion-curso', id], queryFn: () => fetchCurso(id), enabled: id > 0 });

/** Read anew whenever the course is opened: somebody else may have scanned the report meanwhile. */
export const useInforme = (cursoId: number) =>
  useQuery({
    queryKey: asistenciaKeys.documento(cursoId, INFORME),
    queryFn: () => fetchDocumentoCurso(cursoId),
    staleTime: 0,
  });
