/** Instants as a clock in some time zone shows them, wherever the device is. */
import { isoDe, padded } from './calendario';
import { horaMinuto } from './horas';
import { parsePgTimestamp } from './timestamp';

/** The school's clock. */
export const MADRID = 'Europe/Madrid';

/** A zone's name, or "local" for the device's own. */
export type Zona = typeof MADRID | 'local' | (string & {});

interface PartesFecha {
  /** 2026-03-10 */
  fecha: string;
  hora: number;
  minuto: number;
}

// Making a formatter takes milliseconds on a phone; using it does not.
const formatters = new Map<string, Intl.DateTimeFormat>();

function formatterOf(timeZone: string) {
  const formatter =
    formatters.get(timeZone) ??
    new Intl.DateTimeFormat('en-GB', {
      timeZone,
      year: 'numeric',
      month: '2-digit',
      day: '2-digit',
      hour: '2-digit',
      minute: '2-digit',
      hour12: false,
    });
  formatters.set(timeZone, formatter);
  return formatter;
}

/** Throws for a date that is none. */
export function partesEn(date: Date, zona: Zona): PartesFecha {
  if (Number.isNaN(date.getTime())) throw new RangeError('Invalid date');
  if (zona === 'local') return { fecha: isoDe(date), hora: date.getHours(), minuto: date.getMinutes() };
  // Engines differ in what stands between the numbers, and some write midnight as 24.
  const numbers = formatterOf(zona).format(date).match(/\d+/g) ?? [];
  const [dia = 0, mes = 0, anio = 0, hora = 0, minuto = 0] = numbers.map(Number);
  return { fecha: `${padded(anio, 4)}-${padded(mes)}-${padded(dia)}`, hora: hora % 24, minuto };
}

export const madridParts = (date: Date) => partesEn(date, MADRID);

/** 02/07 00:30; empty for what is no date. */
export function fechaHoraCortaMadrid(text: string | null | undefined, separador = ' '): string {
  const date = parsePgTimestamp(text);
  if (!date) return '';
  const { fecha, hora, minuto } = madridParts(date);
  return `${fecha.slice(8)}/${fecha.slice(5, 7)}${separador}${horaMinuto(hora, minuto)}`;
}

/** The school's day that a notification names, as a day or as an instant. */
export function fechaClaveDePush(value: unknown): string | null {
  if (typeof value !== 'string') return null;
  if (/^\d{4}-\d{2}-\d{2}$/.test(value)) return value;
  const date = parsePgTimestamp(value);
  return date && madridParts(date).fecha;
}
