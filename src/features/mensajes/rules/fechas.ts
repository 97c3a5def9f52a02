import { padded, sameYMD } from '@/shared/format/calendario';
import { horaLocal } from '@/shared/format/horas';
import { parsePgTimestamp } from '@/shared/format/timestamp';

const diaYMes = (date: Date) => `${padded(date.getDate())}/${padded(date.getMonth() + 1)}`;

/** The time of a message of today, the day of any other; on the device's clock. */
export function horaCorta(text: string | null, ahora: number): string {
  const date = parsePgTimestamp(text);
  if (!date) return '';
  return sameYMD(date, new Date(ahora)) ? horaLocal(date) : diaYMes(date);
}

export function etiquetaClase(inicio: string | null): string {
  const date = parsePgTimestamp(inicio);
  return date ? `Clase del ${diaYMes(date)} · ${horaLocal(date)}` : 'Ver clase';
}
