import { cifraEs } from '@/shared/format/numero';

/** Latitude and longitude. */
export type Traza = [number, number][];

export const MARGEN = 16;
const METROS_POR_GRADO = 111_320;
const ESCALAS_M = [50, 100, 250, 500, 1000, 2000, 5000, 10_000, 20_000, 50_000];

function extremos(valores: number[]) {
  const min = valores.reduce((a, b) => Math.min(a, b));
  const max = valores.reduce((a, b) => Math.max(a, b));
  return { medio: (min + max) / 2, largo: max - min };
}

/** The trace in the middle of a box, north up, with one scale for both axes. */
export function proyectar(traza: Traza, width: number, height: number) {
  const lat = extremos(traza.map((punto) => punto[0]));
  const lng = extremos(traza.map((punto) => punto[1]));
  const metrosPorGradoLng = METROS_POR_GRADO * Math.cos((lat.medio * Math.PI) / 180);
  const pxPorMetro = Math.min(
    (width - 2 * MARGEN) / Math.max(1, lng.largo * metrosPorGradoLng),
    (height - 2 * MARGEN) / Math.max(1, lat.largo * METROS_POR_GRADO),
  );
  const puntos = traza.map(([latitud, longitud]) => ({
    x: width / 2 + (longitud - lng.medio) * metrosPorGradoLng * pxPorMetro,
    y: height / 2 - (latitud - lat.medio) * METROS_POR_GRADO * pxPorMetro,
  }));
  return { puntos, pxPorMetro };
}

/** The round length that a scale bar of at most a third of the drawing stands for. */
export function escalaRedondaM(width: number, pxPorMetro: number) {
  const tercio = (width - 2 * MARGEN) / 3 / pxPorMetro;
  return ESCALAS_M.filter((metros) => metros <= tercio).at(-1) ?? ESCALAS_M[0]!;
}

/** 999 m, 1 km, 2,5 km */
export const distanciaLegible = (metros: number) =>
  metros < 1000 ? `${Math.round(metros)} m` : `${cifraEs(metros / 1000, 1)} km`;
