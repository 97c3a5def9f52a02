/** The quarters of an hour on which the agenda lets something begin, and what may be done to a work event on them. */
import { padded } from '@/shared/format/calendario';

import type { Concepto } from '../services/conceptos';
import { hhmm, HUECO_PRIMERO, HUECO_ULTIMO, MINUTOS_DIA, minutoDe, TRAMO_MIN } from './minutos';

export const HORAS_DIA = Array.from({ length: 16 }, (_hora, i) => padded(6 + i));
export const MINUTOS_TRAMO = ['00', '15', '30', '45'];

const DURACIONES_EVENTO = [15, 30, 45, 60, 90, 120, 180, 240, 300, 360, 420];

/** The lengths that an event can be given: the usual ones, and the one it has. */
export const duracionesDeEvento = (actual: number) =>
  [...new Set([...DURACIONES_EVENTO, actual])].sort((a, b) => a - b);

/** What needs no approval is the instructor's own to change or delete. */
export const eventoEditable = (
  evento: { pendiente: boolean; conceptoSlug: string | null },
  conceptos: Concepto[],
) =>
  !evento.pendiente &&
  conceptos.some(({ slug, requiereAprobacion }) => slug === evento.conceptoSlug && !requiereAprobacion);

/** In minutes. An end that is not after the start is one of the next day; times that can't be read make an hour. */
export function duracionEvento(evento: { inicio: string; fin: string }): number {
  const [inicio, fin] = [minutoDe(evento.inicio), minutoDe(evento.fin)];
  if (inicio === null || fin === null) return 60;
  return fin - inicio + (fin > inicio ? 0 : MINUTOS_DIA);
}

/** The start after a shift of so many minutes; null when that leaves the agenda's hours. */
export function horaTrasArrastre(inicio: string, minutos: number): string | null {
  const nuevo = (minutoDe(inicio) ?? NaN) + minutos;
  return nuevo >= HUECO_PRIMERO && nuevo <= HUECO_ULTIMO ? hhmm(nuevo) : null;
}

/** The quarter in which a time lies, or the nearest of the agenda's hours; null for what is no time. */
export function redondearTramo(hora: string): string | null {
  const [, h, m] = /^([01]?\d|2[0-3]):([0-5]\d)$/.exec(hora.trim()) ?? [];
  if (!h) return null;
  const tramo = Math.floor((Number(h) * 60 + Number(m)) / TRAMO_MIN) * TRAMO_MIN;
  return hhmm(Math.min(HUECO_ULTIMO, Math.max(HUECO_PRIMERO, tramo)));
}

export function partirHora(hora: string) {
  const [h = '', m = ''] = hora.split(':');
  return { h, m };
}
