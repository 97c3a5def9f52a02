import { anioAGuardar, esPeriodo, type Periodo } from '@/shared/format/periodos';

export const PERIODO_INICIO_DEFECTO = 'anio';

/** The panel's period as it is stored. Only a past year is kept as a number, so the current one moves on at New Year. */
export function sanearPeriodo(
  periodo: unknown,
  anio: unknown,
  hoy: string,
): { periodo: Periodo; anio: number | null } {
  if (!esPeriodo(periodo)) return { periodo: PERIODO_INICIO_DEFECTO, anio: null };
  return { periodo, anio: periodo === 'anio' && typeof anio === 'number' ? anioAGuardar(anio, hoy) : null };
}
