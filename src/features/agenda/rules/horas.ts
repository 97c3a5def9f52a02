import { parsePgTimestamp } from '@/shared/format/timestamp';

/** NaN for a text that can't be read, so that every comparison with it is false. */
export const instanteMs = (timestamp: string) => parsePgTimestamp(timestamp)?.getTime() ?? NaN;

/** 0 when either can't be read or the end is not after the start. */
export const horasEntre = (inicio: string, fin: string) =>
  Math.max(0, (instanteMs(fin) - instanteMs(inicio)) / 3_600_000) || 0;

/** 2 h, 1,3 h */
export const fmtHoras = (horas: number) => `${String(Math.round(horas * 10) / 10).replace('.', ',')} h`;
