import {
  type Agenda,
  agruparPorDia,
  claseInicioMs,
  formatSectionHeaderLabel,
  itemsDelDia,
} from '@/features/agenda';
import { dateDe, MESES } from '@/shared/format/calendario';
import { addDays } from '@/shared/format/dias';
import { pgToDateKey } from '@/shared/format/timestamp';

export type Periodo = 'hoy' | 'mes';

/** Today, or the month that lies so many after today's. */
export function rangoDe(periodo: Periodo, hoy: Date, meses: number) {
  if (periodo === 'hoy') return { desde: hoy, hasta: addDays(hoy, 1) };
  const primero = (n: number) => new Date(hoy.getFullYear(), hoy.getMonth() + n, 1);
  return { desde: primero(meses), hasta: primero(meses + 1) };
}

/** Marzo 2026 */
export const nombreDelMes = (dia: Date) => `${MESES[dia.getMonth()]} ${dia.getFullYear()}`;

/** The rows of a period: day by day, oldest first, each day below its header. What has no readable day is left out. */
export function filasDe(
  { clases, sesiones, eventos }: Pick<Agenda, 'clases' | 'sesiones' | 'eventos'>,
  hoy: Date,
) {
  const clasesDe = agruparPorDia(
    clases.filter((clase) => claseInicioMs(clase) > 0),
    (clase) => pgToDateKey(clase.fecha_hora_inicio),
  );
  const sesionesDe = agruparPorDia(sesiones, ({ fecha }) => fecha);
  const eventosDe = agruparPorDia(eventos, ({ fecha }) => fecha);
  const claves = new Set([...clasesDe.keys(), ...sesionesDe.keys(), ...eventosDe.keys()]);

  return [...claves].sort().flatMap((key) => {
    const dia = dateDe(key);
    if (!dia) return [];
    const delDia = [clasesDe.get(key) ?? [], sesionesDe.get(key) ?? [], eventosDe.get(key) ?? []] as const;
    const titulo = formatSectionHeaderLabel(dia, hoy, delDia[0].length, delDia[1].length, delDia[2].length);
    return [{ tipo: 'dia' as const, key, titulo }, ...itemsDelDia(...delDia)];
  });
}

export type FilaImpartidas = ReturnType<typeof filasDe>[number];
