/** The job board's dates and countdowns, on the device's clock. What cannot be read gives an empty text or a dash. */
import { dateDe, MESES_CORTOS, padded } from '@/shared/format/calendario';
import { diferenciaEnDias } from '@/shared/format/dias';
import { horaLocal } from '@/shared/format/horas';
import { parsePgTimestamp } from '@/shared/format/timestamp';

import { SIN_DATO } from './textos';

const MINUTO = 60_000;
const HORA = 60 * MINUTO;

const RESTANTE_CRITICO_H = 4;
const RESTANTE_AVISO_H = 12;
const DIAS_RESTANTES_AVISO = 3;

export const COLOR_RESTANTE = { normal: '#64748b', aviso: '#b45309', critico: '#dc2626', vencido: '#dc2626' };

type Fecha = string | null;

/** A bare day is its local midnight. */
export function parsearFecha(fecha: Fecha): Date | null {
  const texto = fecha?.trim() ?? '';
  // Some script engines make a date of nearly any words.
  return /^\d{4}-\d{2}-\d{2}[T ]/.test(texto) ? parsePgTimestamp(texto) : dateDe(texto);
}

export function formatearRestante(
  vence: Fecha,
  ahora: number,
): { texto: string; nivel: keyof typeof COLOR_RESTANTE } {
  const fin = parsearFecha(vence);
  if (!fin) return { texto: SIN_DATO, nivel: 'normal' };
  const ms = fin.getTime() - ahora;
  if (ms <= 0) return { texto: 'Vencida', nivel: 'vencido' };
  const horas = ms / HORA;
  return {
    texto: horas < 1 ? `${Math.ceil(ms / MINUTO)} min` : `${Math.floor(horas)} h`,
    nivel: horas < RESTANTE_CRITICO_H ? 'critico' : horas < RESTANTE_AVISO_H ? 'aviso' : 'normal',
  };
}

/** Always three letters: "sep". */
const mes = (date: Date) => MESES_CORTOS[date.getMonth()]!.slice(0, 3);

/** mar-2026; a text that is no date stays as it is. */
export function formatearAntiguedad(fecha: Fecha) {
  const date = parsearFecha(fecha);
  return date ? `${mes(date)}-${date.getFullYear()}` : (fecha?.trim() ?? '');
}

/** 5 mar */
export function formatearFechaCorta(fecha: Fecha) {
  const date = parsearFecha(fecha);
  return date ? `${date.getDate()} ${mes(date)}` : '';
}

/** 05/03 */
export function formatearDDMM(fecha: Fecha) {
  const date = parsearFecha(fecha);
  return date ? `${padded(date.getDate())}/${padded(date.getMonth() + 1)}` : '';
}

/** mañana a las 18:30 */
export function formatearReserva(hasta: Fecha, ahora: number) {
  const date = parsearFecha(hasta);
  if (!date) return '';
  const dia = ['hoy', 'mañana'][diferenciaEnDias(new Date(ahora), date)] ?? `el ${formatearDDMM(hasta)}`;
  return `${dia} a las ${horaLocal(date)}`;
}

export function textoDiasRestantes(dias: number) {
  if (dias < 0) return 'vencido';
  if (dias === 0) return 'vence hoy';
  return dias === 1 ? 'queda 1 día' : `quedan ${dias} días`;
}

export function colorDiasRestantes(dias: number) {
  if (dias <= 0) return COLOR_RESTANTE.critico;
  return dias < DIAS_RESTANTES_AVISO ? COLOR_RESTANTE.aviso : COLOR_RESTANTE.normal;
}
