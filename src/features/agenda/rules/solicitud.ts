/** The texts of requests. */
import { dateDe, diaYMes } from '@/shared/format/calendario';
import { addDays } from '@/shared/format/dias';
import { franjaEscrita } from '@/shared/format/horas';
import { contar, unir } from '@/shared/format/texto';

import type { Solicitud, SolicitudCreada } from '../services/solicitudes';
import { diaTexto } from './horario';
import { hhmm } from './minutos';

export const diasTexto = (dias: number) => contar(dias, 'día');

/** "Viernes 7 · 09:00" for one day, "Viernes 7 – Domingo 9" for more. */
export const resumenVacaciones = (dia: Date, dias: number, inicio: number) =>
  dias === 1
    ? `${diaTexto(dia)} · ${hhmm(inicio)}`
    : `${diaTexto(dia)} – ${diaTexto(addDays(dia, dias - 1))}`;

/** Taller: 10:00–11:00. The change stands also when its answer names no times. */
export const mensajeCambiado = (etiqueta: string, nuevo: { inicio: string; fin: string }) =>
  nuevo.inicio && nuevo.fin ? `${etiqueta}: ${franjaEscrita(nuevo)}` : etiqueta;

/**
 * An event goes straight into the agenda and is told by its name, ignoring counts. Anything else
 * is told as a request sent, followed by the days that were skipped because they already existed.
 */
export function mensajeCreada(creada: SolicitudCreada, nombre: string): string {
  const { tipo, inicio, fin, creados, diasOmitidosDetalle: omitidos } = creada;
  if (tipo === 'evento')
    return `${nombre} añadido a tu agenda${inicio && fin ? ` (${franjaEscrita({ inicio, fin })})` : ''}`;
  // Compared with null, so that 0 created days is still said: "Solicitud enviada (0 días)".
  const enviada = creados === null ? 'Solicitud enviada' : `Solicitud enviada (${diasTexto(creados)})`;
  return omitidos.length > 0 ? `${enviada} — Ya existían: ${omitidos.join(' · ')}` : enviada;
}

/** 05 ene */
function fmtDia(dia: string) {
  // Only the first ten characters are read, so a full timestamp works as well as a date. A text
  // that gives no date is shown as it came.
  const date = dateDe(dia.slice(0, 10));
  return date ? diaYMes(date) : dia;
}

/**
 * One date is enough when the end is missing or its text equals the start's; otherwise both are
 * joined by an arrow.
 */
export const diasDeSolicitud = ({ desde, hasta }: Solicitud) =>
  !hasta || desde === hasta ? fmtDia(desde) : `${fmtDia(desde)} → ${fmtDia(hasta)}`;

/** 05 ene → 07 ene · 3 días · desde 09:00 */
export function detalleSolicitud(solicitud: Solicitud): string {
  const { estado, nBloques, horaInicio, duracionMin } = solicitud;
  // Approved with exactly 0 blocks means that none is left in the agenda. A null count is merely
  // unknown, and leaves that part out.
  const anulada = estado === 'aprobada' && nBloques === 0;
  // Parts that come out false or null are dropped together with their separator: one block from
  // 09:00 for 60 minutes gives "05 ene · 1 día · desde 09:00 · 60 min", and a request without
  // these details just "05 ene".
  return unir(
    diasDeSolicitud(solicitud),
    anulada ? 'anulada después en la agenda' : nBloques !== null && diasTexto(nBloques),
    horaInicio && `desde ${horaInicio}`,
    duracionMin !== null && `${duracionMin} min`,
  );
}
