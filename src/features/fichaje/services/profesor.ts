/*
 * Loads the clocking mode and marks of one course's day and posts the instructor's events. Both go
 * through `api` to one address, and the answers are checked with the schemas that the kiosk uses
 * too.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

import type { EventoFichaje, ModoFichajeCurso, ResultadoFichaje } from '../types';
import { Marcas, Modo, Veredictos } from './esquemas';

const FICHAJES = '/mobile/formacion/fichajes';

const Dia = v.object({
  modo: Modo,
  jornada: read.objectOrEmpty({ alumnos: read.rows(v.object({ inscripcionId: read.id, fichajes: Marcas })) }),
});

export const fetchModoFichaje = (cursoId: number, fecha?: string): Promise<ModoFichajeCurso> =>
  api.get(Dia, FICHAJES, { params: { cursoId, fecha } });

export const postFichajesProfesor = (
  eventos: EventoFichaje[],
  timeout?: number,
): Promise<ResultadoFichaje[]> => api.post(Veredictos, FICHAJES, { eventos }, { timeout });
