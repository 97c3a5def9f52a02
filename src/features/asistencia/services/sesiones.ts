/*
 * Fetches the sessions of today for the signed-in instructor, and holds the base route and the
 * timetable fields that other services build on.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

export const ASISTENCIA = '/mobile/formacion/asistencia';

/**
 * A plain set of entries, not a schema, so that it can be spread into SesionHoy here and wrapped
 * alone in `v.object` for the session of a roll.
 */
export const HORARIO = {
  /** 09:30, which seconds may follow. */
  hora_inicio: read.textOr(''),
  hora_fin: read.textOr(''),
  horas: read.numberOrNull,
  tema: read.textOrNull,
};

/**
 * A state outside the three known ones reads as 'pendiente', so an unexpected value does not lose
 * the session.
 */
const SesionHoy = v.object({
  id_sesion: read.id,
  id_curso: read.id,
  curso_nombre: read.textOr(''),
  tipo_curso: read.textOr(''),
  ...HORARIO,
  estado_lista: read.or(v.picklist(['pendiente', 'parcial', 'completa']), 'pendiente'),
  asistencia_registrada: read.numberOr(0),
  total_inscritos: read.numberOr(0),
});
export type SesionHoy = v.InferOutput<typeof SesionHoy>;

const SesionesHoy = v.object({
  profesor: read.objectOrEmpty({ nombre: read.textOr('') }),
  /** Ready to be shown. */
  fecha: read.textOrNull,
  sesiones: read.rows(SesionHoy),
});
export type SesionesHoy = v.InferOutput<typeof SesionesHoy>;

/** A 403 says that the account has no instructor's profile. */
export const fetchSesionesHoy = () => api.get(SesionesHoy, `${ASISTENCIA}/sesiones-hoy`);
