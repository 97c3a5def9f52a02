/** The start that the scheduling sheets propose, and how they sum up what is chosen. */
import { DIAS } from '@/shared/format/calendario';
import { horaLocal } from '@/shared/format/horas';
import { capitalizeFirst } from '@/shared/format/texto';

import { hhmm, horaDeFin, minutoDelDia } from './minutos';

const mediaHoraTras = (ahora: Date) => (Math.floor(minutoDelDia(ahora) / 30) + 1) * 30;

/** For a class: the next half hour, from 08:00 on; 22:00 once that would be 23:00 or later. */
export function siguienteFranja(ahora: Date): number {
  const minuto = mediaHoraTras(ahora);
  return minuto >= 23 * 60 ? 22 * 60 : Math.max(8 * 60, minuto);
}

const siguienteMediaHora = (ahora: Date) => Math.min(21.5 * 60, Math.max(8 * 60, mediaHoraTras(ahora)));

/** For a request: the time that it was opened with, as it is; else the next half hour between 08:00 and 21:30. */
export function inicioDeSolicitud(horaInicial: string | undefined, ahora: Date): number {
  const [, hora, minuto] = /^(\d{1,2}):(\d{2})/.exec(horaInicial ?? '') ?? [];
  return hora ? Number(hora) * 60 + Number(minuto) : siguienteMediaHora(ahora);
}

/** Martes 4 */
export const diaTexto = (dia: Date) => `${capitalizeFirst(DIAS[dia.getDay()])} ${dia.getDate()}`;

/** viernes 13, 06:00 */
export const diaYHora = (inicio: Date) =>
  `${DIAS[inicio.getDay()]} ${inicio.getDate()}, ${horaLocal(inicio)}`;

/** Martes 4 · 09:30 – 10:30 */
export const resumenFranja = (dia: Date, inicio: number, duracion: number) =>
  `${diaTexto(dia)} · ${hhmm(inicio)} – ${horaDeFin(inicio + duracion)}`;
