import { msDeFecha } from '@/shared/format/timestamp';

/** 0 when either can't be read or the end is not after the start. */
export const horasEntre = (inicio: string, fin: string) =>
  Math.max(0, (msDeFecha(fin) - msDeFecha(inicio)) / 3_600_000) || 0;

/** 2 h, 1,3 h */
export const fmtHoras = (horas: number) => `${String(Math.round(horas * 10) / 10).replace('.', ',')} h`;
