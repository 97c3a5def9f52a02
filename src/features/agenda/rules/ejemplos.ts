/** Records for the tests of this area: all on 10 March 2026, in Madrid. */
import type { Clase, EventoAgenda, SesionCurso } from '../services/agenda';

/**
 * A winter date, because the builders write the offset +01 by hand; on a summer date their times
 * would be an hour off Madrid's clock.
 */
const DIA = '2026-03-10';

export const a = (hora: string) => Date.parse(`${DIA}T${hora}+01:00`);

export const FIRMADA = JSON.stringify({ asistencia: { firma_file_id: 7 } });
/**
 * Being other than null is what marks the annulment, so an empty reason is enough.
 */
export const RETIRADA = { motivo: '', at: null };

/**
 * `franja` is cut by position and must be written as HH:MM-HH:MM. `datos` is spread last, so a
 * start given there replaces the one from `franja`.
 */
export const unaClase = (datos: Partial<Clase> = {}, franja = '10:00-11:00'): Clase => ({
  id: 1,
  fecha_hora_inicio: `${DIA} ${franja.slice(0, 5)}:00+01`,
  fecha_hora_fin: `${DIA} ${franja.slice(6)}:00+01`,
  estado: 'confirmada',
  estado_alumno: null,
  alumnos: [],
  notas: null,
  firma_retirada: null,
  liberada: false,
  recordatorio_whatsapp_enviado: false,
  cierre_incompleto: false,
  cierre_paso_pendiente: null,
  vehiculo_id: null,
  vehiculo_matricula: null,
  tipo_clase: null,
  categoria: null,
  ubicacion_recogida: null,
  es_curso_a: false,
  ...datos,
});

export const unaSesion = (datos: Partial<SesionCurso> = {}, franja = '10:00-12:00'): SesionCurso => ({
  idSesion: 1,
  fecha: DIA,
  inicio: `${DIA}T${franja.slice(0, 5)}:00+01:00`,
  fin: `${DIA}T${franja.slice(6)}:00+01:00`,
  cursoNombre: 'CAP',
  cursoCentro: null,
  cursoCodigo: null,
  cursoTipoId: null,
  cursoColor: null,
  nAlumnos: 0,
  firmada: false,
  firmable: false,
  horas: 0,
  duplicaAlumnos: false,
  ...datos,
});

/**
 * The times are bare, without date or offset, so the event's instants depend on the device's
 * clock, unlike those of `unaClase` and `unaSesion`.
 */
export const unEvento = (datos: Partial<EventoAgenda> = {}, franja = '10:00-11:00'): EventoAgenda => ({
  claseId: 1,
  fecha: DIA,
  inicio: franja.slice(0, 5),
  fin: franja.slice(6),
  etiqueta: 'Taller',
  conceptoSlug: 'taller',
  pendiente: false,
  solicitudId: null,
  ...datos,
});
