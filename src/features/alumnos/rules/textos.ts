/*
 * Words the details of students and classes in Spanish: names, the instructor's role, how a
 * student passed or left, and when a class took place. The functions are pure and hold fallbacks
 * for missing values, so the components can print their results directly.
 */
import type { AlumnoAntiguo, AlumnoAprobado, AlumnoAsignado, ClaseHistorica } from '@/features/agenda';
import { dateDe, MESES_CORTOS } from '@/shared/format/calendario';
import { unir } from '@/shared/format/texto';
import { parsePgTimestamp } from '@/shared/format/timestamp';

const ETIQUETAS_MOTIVO = new Map([
  ['baja', 'Baja'],
  ['otro_profesor', 'Pasado a otro profesor'],
  ['desasignado', 'Desasignado'],
]);

/**
 * Cuts by position, so the text must begin with year, month and day: 2026-03-05 gives 05/03. Null
 * or fewer than ten characters gives an empty string, which `detalleAprobado` tests for.
 */
const ddmm = (fecha: string | null) =>
  fecha && fecha.length >= 10 ? `${fecha.slice(8, 10)}/${fecha.slice(5, 7)}` : '';

export const nombreDe = ({ nombre_completo }: { nombre_completo: string | null }) =>
  nombre_completo ?? 'Sin nombre';

/** What the instructor is to a student. */
export function prioridadLabel(prioridad: number | null) {
  if (prioridad === 1) return { label: 'Habitual', color: '#16a34a' };
  if (prioridad === 2) return { label: 'Suplente', color: '#f59e0b' };
  // Null and every number other than 1 and 2 land here.
  return { label: 'Eventual', color: '#64748b' };
}

/** Profesor habitual · desde 5/1/2026 */
export function textoRol({ prioridad, vigencia_desde }: AlumnoAsignado) {
  // A plain day is tried first, then a database timestamp. If neither can be read, the "desde"
  // part is left out.
  const dia = dateDe(vigencia_desde ?? '') ?? parsePgTimestamp(vigencia_desde);
  return unir(
    `Profesor ${prioridadLabel(prioridad).label.toLowerCase()}`,
    dia && `desde ${dia.getDate()}/${dia.getMonth() + 1}/${dia.getFullYear()}`,
  );
}

export const detalleAprobado = ({ fecha }: AlumnoAprobado) =>
  ddmm(fecha) ? `Aprobado el ${ddmm(fecha)}` : 'Aprobado';

/**
 * A reason that is missing or not in the map reads "Ya no asignado".
 */
export const detalleAntiguo = ({ motivo, fecha }: AlumnoAntiguo) =>
  unir(ETIQUETAS_MOTIVO.get(motivo ?? '') ?? 'Ya no asignado', ddmm(fecha));

/** 5 mar 2026; a text that is no day stays as it is. */
export function formatFecha(fecha: string) {
  const dia = dateDe(fecha);
  // `getMonth` counts from 0, so it indexes the month names as it is, while `textoRol` adds 1 to
  // print a number.
  return dia ? `${dia.getDate()} ${MESES_CORTOS[dia.getMonth()]} ${dia.getFullYear()}` : fecha;
}

/** 5 mar 2026 · 09:00–09:45 */
export const cuandoFue = ({ fecha, hora_inicio, hora_fin }: ClaseHistorica) =>
  unir(formatFecha(fecha), hora_inicio && hora_fin ? `${hora_inicio}–${hora_fin}` : hora_inicio);
