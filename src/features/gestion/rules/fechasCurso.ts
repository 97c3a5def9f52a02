import { dateDe, diaYMes } from '@/shared/format/calendario';
import { parsePgTimestamp } from '@/shared/format/timestamp';

/** 09 mar - 13 mar; a date that is missing or cannot be read is left out. */
export const fechasCurso = (...fechas: (string | null)[]) =>
  fechas
    .flatMap((fecha) => dateDe(fecha ?? '') ?? parsePgTimestamp(fecha) ?? [])
    .map(diaYMes)
    .join(' - ');
