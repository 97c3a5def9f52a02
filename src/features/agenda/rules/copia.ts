/** The time of a copy of a class. The platform reads it on Madrid's clock. */
import { startOfDay } from '@/shared/format/dias';
import { parsePgTimestamp } from '@/shared/format/timestamp';
import { MADRID } from '@/shared/format/zonas';

import type { Clase } from '../services/agenda';
import { horasClase } from './clase';
import { HUECO_PRIMERO, TRAMO_MIN } from './minutos';
import { minutoEn } from './ocupacion';

/** The nearest quarter, but within the hour: 53 gives 0. */
const cuartoDe = (minuto: number) => (Math.round(minuto / TRAMO_MIN) * TRAMO_MIN) % 60;

export const enPunto = (minuto: number) => minuto - (minuto % 60);

export const cuartosDe = (hora: number) => [0, 1, 2, 3].map((cuarto) => hora + cuarto * TRAMO_MIN);

export const horaVisible = (hora: number) => hora >= 6 && hora <= 22;

export function origenDe(clase: Clase) {
  const fecha = parsePgTimestamp(clase.fecha_hora_inicio);
  const minuto = minutoEn(clase.fecha_hora_inicio, MADRID) ?? HUECO_PRIMERO;
  return {
    dia: fecha && startOfDay(fecha),
    inicio: enPunto(minuto) + cuartoDe(minuto % 60),
    duracion: Math.round(horasClase(clase) * 60) || 60,
  };
}

/** The start that a typed time gives. With an error, or without minutes, what it lacks stays as in `actual`. */
export function leerHoraTecleada(texto: string, actual: number): { inicio: number; error?: string } {
  const [, hora, minuto] = /^(\d{1,2}):?(\d{0,2})$/.exec(texto.replace(/[^\d:]/g, '')) ?? [];
  if (!hora) return { inicio: actual, error: 'Formato no valido (usa HH:MM)' };
  if (!horaVisible(Number(hora))) return { inicio: actual, error: 'Fuera de rango visible (6:00–22:00)' };
  return { inicio: Number(hora) * 60 + (minuto ? cuartoDe(Number(minuto)) : actual % 60) };
}
