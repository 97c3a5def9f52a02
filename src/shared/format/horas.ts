import { padded } from './calendario';

/** 09:05 */
export const horaMinuto = (hora: number, minuto: number) => `${padded(hora)}:${padded(minuto)}`;

export const formatHH00 = (hora: number) => horaMinuto(hora, 0);

/** 09:05, on the device's clock. */
export const horaLocal = (date: Date) => horaMinuto(date.getHours(), date.getMinutes());

/** The time as a text has it, whatever its zone: 09:30 of "2026-03-10T09:30:00+01:00" and of "09:30:00". */
export const horaEscrita = (text: string) => text.slice(text.indexOf('T') + 1).slice(0, 5) || text;
