/** Calendar days of the device's own time zone, as texts like 2026-01-05. Nothing here goes through UTC. */

export const DOW = ['L', 'M', 'X', 'J', 'V', 'S', 'D'] as const;

export const MESES = [
  'Enero',
  'Febrero',
  'Marzo',
  'Abril',
  'Mayo',
  'Junio',
  'Julio',
  'Agosto',
  'Septiembre',
  'Octubre',
  'Noviembre',
  'Diciembre',
] as const;

/** From Sunday, as `getDay` counts. */
export const DIAS = ['domingo', 'lunes', 'martes', 'miércoles', 'jueves', 'viernes', 'sábado'];
export const DIAS_ABREVIADOS = ['Dom', 'Lun', 'Mar', 'Mié', 'Jue', 'Vie', 'Sáb'];
const DIAS_CORTOS = DIAS_ABREVIADOS.map((dia) => dia.toLowerCase());
export const MESES_CORTOS = [
  'ene',
  'feb',
  'mar',
  'abr',
  'may',
  'jun',
  'jul',
  'ago',
  'sept',
  'oct',
  'nov',
  'dic',
];

export const padded = (value: number, length = 2) => String(value).padStart(length, '0');
const mesDe = (date: Date) => MESES[date.getMonth()]!.toLowerCase();

export function sameYMD(a: Date, b: Date): boolean {
  return isoDe(a) === isoDe(b);
}

export function isoDe(date: Date): string {
  return `${padded(date.getFullYear(), 4)}-${padded(date.getMonth() + 1)}-${padded(date.getDate())}`;
}

/** The day's midnight, or null for a text that names no day of the calendar. */
export function dateDe(text: string): Date | null {
  const iso = text.trim();
  const match = /^(\d{4})-(\d{2})-(\d{2})$/.exec(iso);
  if (!match) return null;
  const date = new Date(Number(match[1]), Number(match[2]) - 1, Number(match[3]));
  return isoDe(date) === iso ? date : null;
}

/** 05/01/2026; a text that is no day stays as it is. */
export function fechaNumerica(text: string): string {
  const date = dateDe(text);
  if (!date) return text;
  return `${padded(date.getDate())}/${padded(date.getMonth() + 1)}/${padded(date.getFullYear(), 4)}`;
}

/** "Hoy, 5 de enero" or "lunes, 5 de enero de 2026"; a text that is no day stays as it is. */
export function fechaLegible(text: string, today: Date = new Date()): string {
  const date = dateDe(text);
  if (!date) return text;
  if (sameYMD(date, today)) return `Hoy, ${date.getDate()} de ${mesDe(date)}`;
  return `${fechaLarga(date)} de ${date.getFullYear()}`;
}

/** lunes, 5 de enero */
export function fechaLarga(date: Date): string {
  return `${DIAS[date.getDay()]}, ${date.getDate()} de ${mesDe(date)}`;
}

/** lun, 5 ene */
export function fechaAbreviada(date: Date): string {
  return `${DIAS_CORTOS[date.getDay()]}, ${date.getDate()} ${MESES_CORTOS[date.getMonth()]}`;
}

/** 05/01/2026 on the device's clock; empty for what is no date. A bare day counts as its midnight in UTC. */
export function formatDate(value: string | number | Date | null | undefined): string {
  if (!value) return '';
  const date = new Date(value);
  return Number.isNaN(date.getTime()) ? '' : fechaNumerica(isoDe(date));
}

/** 05/01 */
export const diaMesNumerico = (date: Date) => `${padded(date.getDate())}/${padded(date.getMonth() + 1)}`;

/** 05 ene */
export const diaYMes = (date: Date) => `${padded(date.getDate())} ${MESES_CORTOS[date.getMonth()]}`;

/** 05 ene 2026; empty for a date that is none. */
export function fechaConAnio(date: Date): string {
  if (Number.isNaN(date.getTime())) return '';
  return `${diaYMes(date)} ${date.getFullYear()}`;
}

/** enero de 2026 */
export function mesLegible(date: Date): string {
  return `${mesDe(date)} de ${date.getFullYear()}`;
}

/** Whether a day lies after today, where that counts, or before the first allowed day. */
export function diaFuera(date: Date, today: Date, maxHoy: boolean, minFecha?: string): boolean {
  const iso = isoDe(date);
  return (maxHoy && iso > isoDe(today)) || (Boolean(minFecha) && iso < minFecha!);
}

/** The weeks of a month (from 0), Monday first, with empty cells around it. */
export function buildSemanas(year: number, month: number): (Date | null)[][] {
  const before = (new Date(year, month, 1).getDay() + 6) % 7;
  const days = new Date(year, month + 1, 0).getDate();
  return Array.from({ length: Math.ceil((before + days) / 7) }, (_week, week) =>
    Array.from({ length: 7 }, (_cell, cell) => {
      const day = week * 7 + cell - before + 1;
      return day >= 1 && day <= days ? new Date(year, month, day) : null;
    }),
  );
}
