/** Times as minutes of the day: 09:30 is 570. */
import { horaEscrita, horaMinuto } from '@/shared/format/horas';

export const MINUTOS_DIA = 1440;
export const TRAMO_MIN = 15;

/** The first and the last start that the agenda offers: 06:00 and 21:45. */
export const HUECO_PRIMERO = 360;
export const HUECO_ULTIMO = 1305;

/** 09:30. It does not wrap at midnight: 1470 is 24:30. */
export const hhmm = (minuto: number) => horaMinuto(Math.floor(minuto / 60), minuto % 60);

/** As a clock shows an end: 1470 is 00:30. */
export const horaDeFin = (minuto: number) => hhmm(minuto % MINUTOS_DIA);

export const minutoDelDia = (date: Date) => date.getHours() * 60 + date.getMinutes();

/** The time of "09:30" or of a timestamp, as written; null for anything else. */
export function minutoDe(text: string): number | null {
  const [, hora, minuto] = /^(\d{2}):(\d{2})$/.exec(horaEscrita(text)) ?? [];
  return hora ? Number(hora) * 60 + Number(minuto) : null;
}

/** "45 min", "2 h", "1 h 30" */
export function horaTexto(minutos: number): string {
  if (minutos < 60) return `${minutos} min`;
  return `${Math.floor(minutos / 60)} h${minutos % 60 ? ` ${minutos % 60}` : ''}`;
}
