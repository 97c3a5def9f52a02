/*
 * Formats receipt timestamps and holds the mark for missing values.
 */
import { dateDe, formatDate } from '@/shared/format/calendario';
import { horaLocal } from '@/shared/format/horas';
import { formatPgFecha, parsePgTimestamp } from '@/shared/format/timestamp';

export const SIN_DATO = '—';

/** 17/12/2026, 09:30. A bare day has no time to show. */
export function fechaHoraRecibo(texto: string | null) {
  // "2026-12-17" is a bare day and gives 17/12/2026; unreadable text or null ends as an empty
  // string.
  const instante = dateDe(texto ?? '') ? null : parsePgTimestamp(texto);
  return instante ? `${formatDate(instante)}, ${horaLocal(instante)}` : formatPgFecha(texto);
}
