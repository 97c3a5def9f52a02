/*
 * Arranges classes by day for the agenda's list, counts them and writes the heading of each day.
 * Sections and counts share one grouping, keyed by the date text of a class's start. A section
 * finds its classes by the text that isoDe gives for its day, so both texts must have the same
 * format or the day comes out empty.
 */
import { fechaAbreviada, isoDe, sameYMD } from '@/shared/format/calendario';
import { capitalizeFirst, contar, unir } from '@/shared/format/texto';
import { pgToDateKey } from '@/shared/format/timestamp';

import type { Clase } from '../services/agenda';
import { claseInicioMs } from './clase';

/**
 * Items keep their given order within a day, and days stand in the order in which they first
 * appear.
 */
export function agruparPorDia<Item>(items: Item[], diaDe: (item: Item) => string): Map<string, Item[]> {
  const dias = new Map<string, Item[]>();
  for (const item of items) {
    const dia = diaDe(item);
    dias.set(dia, [...(dias.get(dia) ?? []), item]);
  }
  return dias;
}

const clasesPorDia = (clases: Clase[]) =>
  agruparPorDia(clases, (clase) => pgToDateKey(clase.fecha_hora_inicio));

/** For each of the days, the classes that start on it on the device's calendar, in order. */
export function buildSecciones(dias: Date[], clases: Clase[]) {
  const porDia = clasesPorDia(clases);
  return dias.map((dia) => {
    const key = isoDe(dia);
    // Sorting in place is harmless to the caller, as the array was built by the grouping.
    return { dia, key, data: (porDia.get(key) ?? []).sort((a, b) => claseInicioMs(a) - claseInicioMs(b)) };
  });
}

/**
 * A day without classes has no entry, not a 0.
 */
export const buildClaseCountByDay = (clases: Clase[]): Map<string, number> =>
  new Map([...clasesPorDia(clases)].map(([dia, delDia]) => [dia, delDia.length]));

/** HOY · Mar, 10 mar · 2 clases · 1 evento */
export function formatSectionHeaderLabel(dia: Date, hoy: Date, clases: number, sesiones = 0, eventos = 0) {
  const cuentas = unir(
    clases > 0 && contar(clases, 'clase'),
    sesiones > 0 && contar(sesiones, 'sesión', 'sesiones'),
    eventos > 0 && contar(eventos, 'evento'),
  );
  return unir(sameYMD(dia, hoy) && 'HOY', capitalizeFirst(fechaAbreviada(dia)), cuentas || 'Sin clases');
}
