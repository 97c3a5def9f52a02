/** Counting in days of the device's own calendar, where a day may have 23 or 25 hours. */

export const DAY_MS = 86_400_000;

export const startOfDay = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate());

/** The same time of day, so many days later. */
export function addDays(date: Date, days: number): Date {
  const moved = new Date(date);
  moved.setDate(moved.getDate() + days);
  return moved;
}

/** How many days the day of `to` lies after that of `from`; negative when it lies before. */
export const diferenciaEnDias = (from: Date, to: Date) =>
  Math.round((startOfDay(to).getTime() - startOfDay(from).getTime()) / DAY_MS);

export const diasSeguidos = (first: Date, count: number) =>
  Array.from({ length: count }, (_day, i) => addDays(first, i));

/** The midnight at which the date's week begins. */
export const lunesDe = (date: Date) => addDays(startOfDay(date), -((date.getDay() + 6) % 7));

/** The first days of the date's week, from Monday. */
export const diasSemanaDe = (date: Date, count: number) => diasSeguidos(lunesDe(date), count);

export const generarSemana7 = (date: Date) => diasSemanaDe(date, 7);

/** Four weeks of days, the first of them before the date. */
export const generarRango28 = (date: Date) => diasSeguidos(addDays(date, -7), 28);
