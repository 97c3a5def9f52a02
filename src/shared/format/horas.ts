import { padded } from './calendario';

/** 09:05 */
export const horaMinuto = (hora: number, minuto: number) => `${padded(hora)}:${padded(minuto)}`;

export const formatHH00 = (hora: number) => horaMinuto(hora, 0);

/** 09:05, on the device's clock. */
export const horaLocal = (date: Date) => horaMinuto(date.getHours(), date.getMinutes());

/** The time as a text has it, whatever its zone: 09:30 of a timestamp in either form, and of "09:30:00". */
export const horaEscrita = (text: string) => text.replace(/^[\d-]{10}[T ]/, '').slice(0, 5) || text;

/** 10:00–11:00, as the platform wrote them. */
export const franjaEscrita = ({ inicio, fin }: { inicio: string; fin: string }) =>
  `${horaEscrita(inicio)}–${horaEscrita(fin)}`;

/** 2026-03-10T09:30:00+01:00. The offset is in minutes east of UTC: the device's at that moment, unless told. */
export function formatIsoConOffset(date: Date, offset = -date.getTimezoneOffset()): string {
  const reloj = new Date(date.getTime() + offset * 60_000).toISOString().slice(0, 19);
  const minutos = Math.abs(offset);
  return `${reloj}${offset < 0 ? '-' : '+'}${horaMinuto(Math.floor(minutos / 60), minutos % 60)}`;
}
