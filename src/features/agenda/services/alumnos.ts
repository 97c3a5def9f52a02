import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

const AlumnoAsignado = v.object({
  asignacion_id: read.id,
  alumno_persona_id: read.idOrNull,
  nombre_completo: read.textOrNull,
  telefono: read.textOrNull,
  /** Readiness for the exam, 0 to 100. */
  pct_preparacion: read.numberOr(0),
  clases_impartidas_historico: read.numberOr(0),
  /** The instructor is 1 the student's regular one, 2 the substitute; anything else is occasional. */
  prioridad: read.numberOrNull,
  /** False once the student has left the school. */
  activo: read.flagOr(true),
  vigencia_desde: read.textOrNull,
  fecha_alta: read.textOrNull,
  fecha_baja: read.textOrNull,
  inscripcion_id: read.idOrNull,
  /** The record that the student's DGT card hangs on: a "matricula" or an "inscripcion". */
  ficha_anchor: read.orNull(v.object({ tipo: read.textOr(''), id: read.id })),
});
export type AlumnoAsignado = v.InferOutput<typeof AlumnoAsignado>;

const AlumnoAprobado = v.object({
  alumno_persona_id: read.id,
  nombre_completo: read.textOrNull,
  fecha: read.textOrNull,
});
export type AlumnoAprobado = v.InferOutput<typeof AlumnoAprobado>;

const AlumnoAntiguo = v.object({
  ...AlumnoAprobado.entries,
  /** "baja", "otro_profesor", "desasignado" or another word. */
  motivo: read.textOrNull,
});
export type AlumnoAntiguo = v.InferOutput<typeof AlumnoAntiguo>;

const AlumnosAsignados = v.object({
  profesor: read.orNull(v.object({ persona_id: read.id })),
  alumnos: read.rows(AlumnoAsignado),
  aptos: read.rowsOrNone(AlumnoAprobado),
  antiguos: read.rowsOrNone(AlumnoAntiguo),
});
export type AlumnosAsignados = v.InferOutput<typeof AlumnosAsignados>;

export const fetchAlumnosAsignados = () =>
  api.get(AlumnosAsignados, '/mobile/profesor/alumnos', { params: { v: 2 } });

const ClaseHistorica = v.object({
  id: read.id,
  /** "nuevo" for a class of the agenda, which can be opened; any other is only listed. */
  fuente: read.textOrNull,
  fecha: read.textOr(''),
  hora_inicio: read.textOrNull,
  hora_fin: read.textOrNull,
  tipo_clase: read.textOrNull,
  profesor_nombre: read.textOrNull,
  /** Whether it was signed: the platform sets the field to whatever it keeps of the signature. */
  firma: v.pipe(v.optional(v.unknown(), null), v.transform(Boolean)),
});
export type ClaseHistorica = v.InferOutput<typeof ClaseHistorica>;

const HistoricoClasesAlumno = v.object({
  clases: read.rows(ClaseHistorica),
  fecha_alta: read.textOrNull,
  ultima_clase: read.textOrNull,
});
export type HistoricoClasesAlumno = v.InferOutput<typeof HistoricoClasesAlumno>;

export const fetchClasesHistoricoAlumno = (personaId: number) =>
  api.get(HistoricoClasesAlumno, path`/mobile/profesor/alumno/${personaId}/clases-historico`);

const MatriculaAlumno = v.object({
  id_matricula: read.id,
  permiso_codigo: read.textOrNull,
  numero_matricula: read.textOrNull,
  /** The classes that are paid for and not yet given. */
  saldo_clases: read.numberOrNull,
  fecha_alta: read.textOrNull,
});
export type MatriculaAlumno = v.InferOutput<typeof MatriculaAlumno>;

const Matriculas = v.object({ matriculas: read.rows(MatriculaAlumno) });

export async function fetchMatriculasAlumno(personaId: number) {
  return (await api.get(Matriculas, path`/mobile/profesor/alumno/${personaId}/matriculas`)).matriculas;
}
