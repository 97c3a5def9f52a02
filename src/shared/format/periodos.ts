/** The periods by which the accounting area filters. A year of null is the current one, also after New Year. */
import { diaMes, fechaCorta, hoyMadrid, lunesDelDia, partes } from './diasContables';

/**
 * A period added here also needs a label below and a branch in `rangoDePeriodo`, which takes
 * whatever is not one of the first three for a year.
 */
export const PERIODOS = ['hoy', 'semana', 'mes', 'anio'] as const;
export type Periodo = (typeof PERIODOS)[number];

export const ETIQUETA_PERIODO = { hoy: 'Hoy', semana: 'Semana', mes: 'Mes', anio: 'Año' } as const;

export const esPeriodo = (value: unknown): value is Periodo => PERIODOS.includes(value as Periodo);

/** Both days are included. */
export interface Rango {
  desde: string;
  hasta: string;
}

export const RANGO_TODAS: Rango = { desde: '2000-01-01', hasta: '2099-12-31' };
export const ETIQUETA_TODAS = 'Todas las fechas';

const ANIO_MINIMO = 2000;

type Anio = number | null | undefined;

const anioDe = (dia: string) => partes(dia).anio;

export const anioValido = (x: unknown, hoy = hoyMadrid()): x is number =>
  typeof x === 'number' && Number.isInteger(x) && x >= ANIO_MINIMO && x <= anioDe(hoy);

export function anioDeParam(texto: string | null | undefined, hoy = hoyMadrid()): number | null {
  if (!texto) return anioDe(hoy);
  // Four digits are asked for first because `Number` accepts more than that: "2e3" would pass as
  // the year 2000.
  return /^\d{4}$/.test(texto) && anioValido(Number(texto), hoy) ? Number(texto) : null;
}

export const esAnioCerrado = (anio: number, hoy = hoyMadrid()) => anio < anioDe(hoy);

export const anioEfectivo = (anio: Anio, hoy = hoyMadrid()) => (anioValido(anio, hoy) ? anio : anioDe(hoy));

/**
 * An invalid year becomes null as well, and so is read back as the current one.
 */
export const anioAGuardar = (anio: Anio, hoy = hoyMadrid()) =>
  anioValido(anio, hoy) && esAnioCerrado(anio, hoy) ? anio : null;

/** Newest first. A company that names no year of its own is offered the last five. */
export function aniosElegibles(anios: readonly number[] | null | undefined, hoy = hoyMadrid()): number[] {
  const actual = anioDe(hoy);
  const validos = (lista: readonly number[]) => lista.filter((anio) => anioValido(anio, hoy));
  const propios = validos(anios ?? []);
  // The fallback steps in only when no year of the list is valid, so a list of nothing but 1999
  // counts as empty.
  const otros = propios.length > 0 ? propios : validos([1, 2, 3, 4].map((atras) => actual - atras));
  // `actual` goes in first and may be in the list too; the set keeps it once. Sorting works on the
  // new array, so the caller's list stays as it was.
  return [...new Set([actual, ...otros])].sort((a, b) => b - a);
}

/** Throws for a year that is not valid. */
export function rangoDePeriodo(periodo: Periodo, hoy = hoyMadrid(), anio?: Anio): Rango {
  if (periodo === 'hoy') return { desde: hoy, hasta: hoy };
  if (periodo === 'semana') return { desde: lunesDelDia(hoy), hasta: hoy };
  // The first eight characters are the year and month with both hyphens: "2026-03-" and then "01".
  if (periodo === 'mes') return { desde: `${hoy.slice(0, 8)}01`, hasta: hoy };
  // Only null and undefined stand for the current year. Any other invalid value, 0 included, goes
  // on to the check and throws, where `anioEfectivo` would quietly give the current year.
  const elegido = anio ?? anioDe(hoy);
  if (!anioValido(elegido, hoy)) throw new Error(`Año inválido: ${JSON.stringify(anio)}`);
  return { desde: `${elegido}-01-01`, hasta: esAnioCerrado(elegido, hoy) ? `${elegido}-12-31` : hoy };
}

export const etiquetaChip = (periodo: Periodo, anio: Anio, hoy = hoyMadrid()) =>
  periodo === 'anio' ? `Año ${anioEfectivo(anio, hoy)}` : ETIQUETA_PERIODO[periodo];

export function textoRango({ desde, hasta }: Rango, hoy = hoyMadrid()): string {
  // This comes first, so that today alone reads as a date and not as "desde el".
  if (desde === hasta) return fechaCorta(hasta);
  // The start leaves out its year when the end has the same one, even if that is a past year. With
  // `hasta` today the end is not written, so a start in an earlier year has to carry its own.
  const inicio = anioDe(desde) === anioDe(hasta) ? diaMes(desde) : fechaCorta(desde);
  return hasta === hoy ? `desde el ${inicio}` : `${inicio} – ${fechaCorta(hasta)}`;
}

export const paramsPeriodo = (periodo: Periodo, anio: number | null) =>
  periodo === 'anio' ? { periodo, anio } : { periodo };
