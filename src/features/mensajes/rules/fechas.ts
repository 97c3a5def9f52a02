import { diaMesNumerico, sameYMD } from '@/shared/format/calendario';
import { horaLocal } from '@/shared/format/horas';
import { parsePgTimestamp } from '@/shared/format/timestamp';

/** The time of a message of today, the day of any other; on the device's clock. */
export function horaCorta(text: string | null, ahora: number): string {
  const date = parsePgTimestamp(text);
  if (!date) return '';
  return sameYMD(date, new Date(ahora)) ? horaLocal(date) : diaMesNumerico(date);
}

export function etiquetaClase(inicio: string | null): string {
  const date = parsePgTimestamp(inicio);
  return date ? `Clase del ${diaMesNumerico(date)} · ${horaLocal(date)}` : 'Ver clase';
}
