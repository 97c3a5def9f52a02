import { dateDe, formatDate } from '@/shared/format/calendario';
import { formatCurrency } from '@/shared/format/dinero';
import { horaLocal } from '@/shared/format/horas';
import { formatPgFecha, parsePgTimestamp } from '@/shared/format/timestamp';

export const SIN_DATO = '—';

/** 17/12/2026, 09:30. A bare day has no time to show. */
export function fechaHoraRecibo(texto: string | null) {
  const instante = dateDe(texto ?? '') ? null : parsePgTimestamp(texto);
  return instante ? `${formatDate(instante)}, ${horaLocal(instante)}` : formatPgFecha(texto);
}

/** An amount that did not come is not a receipt of nothing. */
export const importeRecibo = (importe: number | null) =>
  importe === null ? SIN_DATO : formatCurrency(importe);
