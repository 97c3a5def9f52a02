/** The platform's timestamps, "2026-03-10 09:30:00+01" or ISO 8601, shown on the device's clock. */
import { dateDe, fechaLarga, formatDate, isoDe } from './calendario';
import { horaLocal } from './horas';

type Timestamp = string | null | undefined;

const ILEGIBLE = '—';

export function parsePgTimestamp(text: Timestamp): Date | null {
  if (!text) return null;
  const iso = text.replace(' ', 'T');
  // A bare day ends in "-10" too, and that is no offset.
  const date = new Date(/T.*[+-]\d{2}$/.test(iso) ? `${iso}:00` : iso);
  return Number.isNaN(date.getTime()) ? null : date;
}

/** NaN for a text that can't be read, so that every comparison with it is false. */
export const msDeFecha = (text: Timestamp) => parsePgTimestamp(text)?.getTime() ?? NaN;

export function parsePgIso(text: string): Date {
  const date = parsePgTimestamp(text);
  if (!date) throw new Error(`Invalid PG timestamp: ${text}`);
  return date;
}

/** 10/03/2026, of a timestamp or of a bare day; empty for what is neither. */
export const formatPgFecha = (text: Timestamp) => formatDate(dateDe(text ?? '') ?? parsePgTimestamp(text));

/** 09:30 */
export function formatPgHora(text: Timestamp): string {
  const date = parsePgTimestamp(text);
  return date ? horaLocal(date) : ILEGIBLE;
}

/** martes, 10 de marzo */
export function formatPgFechaLarga(text: Timestamp): string {
  const date = parsePgTimestamp(text);
  return date ? fechaLarga(date) : ILEGIBLE;
}

/** The device's day on which the instant falls; the day as written when the text can't be read. */
export function pgToDateKey(text: string): string {
  const date = parsePgTimestamp(text);
  return date ? isoDe(date) : text.slice(0, 10);
}
