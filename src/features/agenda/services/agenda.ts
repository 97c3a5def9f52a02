import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

const AlumnoClase = v.object({
  persona_id: read.idOrNull,
  nombre_completo: read.textOrNull,
  telefono: read.textOrNull,
  inscripcion_id: read.idOrNull,
  estado_alumno: read.textOrNull,
});

const Clase = v.object({
  id: read.id,
  /** Both times are read with `parsePgTimestamp`, and may be unreadable. */
  fecha_hora_inicio: read.textOr(''),
  fecha_hora_fin: read.textOr(''),
  /** "planificada", "confirmada", "en_curso", "finalizada" or "cancelada". */
  estado: read.textOr(''),
  /** "asistio" or "no_show", once it is known. */
  estado_alumno: read.textOrNull,
  /** The first one is the student of the class. */
  alumnos: read.rowsOrNone(AlumnoClase),
  /** JSON that holds the attendance: see `parseAsistencia`. */
  notas: read.textOrNull,
  /** The office annulled the signature. */
  firma_retirada: read.orNull(v.object({ motivo: read.textOr(''), at: read.textOrNull })),
  /** The student gave the slot up; it stays reserved for another. */
  liberada: read.flag,
  recordatorio_whatsapp_enviado: read.flag,
  cierre_incompleto: read.flag,
  /** "km" or "firma_profesor"; null counts as the second. */
  cierre_paso_pendiente: read.textOrNull,
  vehiculo_id: read.idOrNull,
  vehiculo_matricula: read.textOrNull,
  /** Null for an ordinary practical class. */
  tipo_clase: read.textOrNull,
  categoria: read.textOrNull,
  ubicacion_recogida: read.textOrNull,
  es_curso_a: read.flag,
});

const SesionCurso = v.object({
  idSesion: read.id,
  fecha: read.textOr(''),
  /** The times shown are those written in these two, whatever the device's zone. */
  inicio: read.textOr(''),
  fin: read.textOr(''),
  cursoNombre: read.textOr(''),
  cursoCentro: read.textOrNull,
  cursoCodigo: read.textOrNull,
  cursoTipoId: read.idOrNull,
  cursoColor: read.orNull(v.string()),
  nAlumnos: read.numberOr(0),
  firmada: read.flag,
  firmable: read.flag,
  /** 0 stands for its end minus its start. */
  horas: read.numberOr(0),
  /** Its hours count once for each student. */
  duplicaAlumnos: read.flag,
});

const EventoAgenda = v.object({
  /** The event's own id. */
  claseId: read.id,
  fecha: read.textOr(''),
  /** 09:30, or a timestamp: `horaEscrita` reads both. */
  inicio: read.textOr(''),
  fin: read.textOr(''),
  etiqueta: read.textOr(''),
  conceptoSlug: read.textOrNull,
  /** The office has yet to approve it. */
  pendiente: read.flag,
  /** Null when the office put it in. */
  solicitudId: read.idOrNull,
});

const Agenda = v.object({
  // An answer without the list is no agenda, and must not pass for free days.
  clases: v.nonNullish(read.rows(Clase)),
  sesiones: read.rowsOrNone(SesionCurso),
  eventos: read.rowsOrNone(EventoAgenda),
  total: read.numberOr(0),
  profesor: read.orNull(v.object({ persona_id: read.id, nombre_completo: read.textOr('') })),
});

export type AlumnoClase = v.InferOutput<typeof AlumnoClase>;
export type Clase = v.InferOutput<typeof Clase>;
export type SesionCurso = v.InferOutput<typeof SesionCurso>;
export type EventoAgenda = v.InferOutput<typeof EventoAgenda>;
export type Agenda = v.InferOutput<typeof Agenda>;

/** From `desde` up to, but without, `hasta`. */
export interface RangoAgenda {
  desde?: Date;
  hasta?: Date;
}

/** The instructor's classes, course sessions and work events. There is no other way to read a class. */
export const fetchAgenda = ({ desde, hasta }: RangoAgenda = {}) =>
  api.get(Agenda, '/mobile/profesor/agenda', {
    params: { desde: desde?.toISOString(), hasta: hasta?.toISOString() },
  });
