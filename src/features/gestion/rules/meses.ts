/** Months as the platform writes them: 2026-03. */
import { isoDe, MESES, MESES_CORTOS } from '@/shared/format/calendario';
import { capitalizeFirst } from '@/shared/format/texto';

const anioDe = (mes: string) => Number(mes.slice(0, 4));
/**
 * Counts from 0, as Date and the tables of names do: 2026-03 gives 2.
 */
const indiceDe = (mes: string) => Number(mes.slice(5, 7)) - 1;

export const mesActual = (hoy: Date) => isoDe(hoy).slice(0, 7);

/**
 * Date carries a month out of range into the year: 2026-01 and -1 give month -1 of 2026, which is
 * 2025-12.
 */
export const mesOffset = (mes: string, meses: number) =>
  mesActual(new Date(anioDe(mes), indiceDe(mes) + meses));

/**
 * Counts from 1 again: 2026-03 gives mes 3.
 */
export const periodoDe = (mes: string) => ({ mes: indiceDe(mes) + 1, anio: anioDe(mes) });

/** Marzo 2026 */
export const mesLabel = (mes: string) => `${MESES[indiceDe(mes)]} ${anioDe(mes)}`;

/** Mar */
export const mesCorto = (mes: string) => capitalizeFirst(MESES_CORTOS[indiceDe(mes)]);
