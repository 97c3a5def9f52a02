import { HUECO_PRIMERO, HUECO_ULTIMO, TRAMO_MIN } from './minutos';
import { choca, type RangoOcupado } from './ocupacion';

const CANDIDATOS = Array.from(
  { length: (HUECO_ULTIMO - HUECO_PRIMERO) / TRAMO_MIN + 1 },
  (_inicio, i) => HUECO_PRIMERO + i * TRAMO_MIN,
);

interface Busqueda {
  ocupados: RangoOcupado[];
  duracion: number;
  /** The present minute when the day is today. */
  ahoraMin: number | null;
  /** Every free quarter, past ones too, in place of the short list. */
  todos?: boolean;
}

/**
 * The starts to offer. The short list is the free whole hours; only on a day without any, the half hours and the
 * quarters that follow an obstacle.
 */
export function huecosLibres({ ocupados, duracion, ahoraMin, todos = false }: Busqueda): number[] {
  const desde = todos ? 0 : (ahoraMin ?? 0);
  const libres = CANDIDATOS.filter((inicio) => inicio >= desde && !choca(inicio, duracion, ocupados));
  if (todos) return libres;
  const enPunto = libres.filter((inicio) => inicio % 60 === 0);
  if (enPunto.length > 0) return enPunto;
  return libres.filter((inicio) => inicio % 30 === 0 || !libres.includes(inicio - TRAMO_MIN));
}

export const primerHuecoLibre = (ocupados: RangoOcupado[], duracion: number, ahoraMin: number | null) =>
  huecosLibres({ ocupados, duracion, ahoraMin })[0] ?? null;

/** The longest of the lengths that fits from a start; null when none does. */
export function maxDuracionDesde(
  inicio: number,
  ocupados: RangoOcupado[],
  opciones: number[],
): number | null {
  const caben = opciones.filter((duracion) => !choca(inicio, duracion, ocupados));
  return caben.length > 0 ? Math.max(...caben) : null;
}
