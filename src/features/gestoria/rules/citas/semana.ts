/*
 * Distributes appointments over the given days and words each day's header. A day without
 * appointments keeps its entry with an empty list.
 */
import { fechaAbreviada, isoDe, sameYMD } from '@/shared/format/calendario';
import { capitalizeFirst, contar, unir } from '@/shared/format/texto';

import type { Cita } from '../../services/citas';

export interface DiaDeCitas {
  dia: Date;
  key: string;
  citas: Cita[];
}

/** One without a time comes first; those of one time keep their order. */
function porHora(una: Cita, otra: Cita) {
  const [a, b] = [una.hora_inicio ?? '', otra.hora_inicio ?? ''];
  return a < b ? -1 : Number(a > b);
}

export const citasPorDia = (dias: Date[], citas: Cita[]): DiaDeCitas[] =>
  dias.map((dia) => {
    const key = isoDe(dia);
    // Only the first ten characters of the date count, so a time behind it is ignored. `filter`
    // gives a new array, so sorting leaves the caller's list alone.
    return { dia, key, citas: citas.filter(({ fecha }) => fecha.slice(0, 10) === key).sort(porHora) };
  });

/** HOY · Mar, 10 mar · 3 citas */
export const tituloDia = ({ dia, citas }: DiaDeCitas, hoy: Date) =>
  unir(
    sameYMD(dia, hoy) && 'HOY',
    capitalizeFirst(fechaAbreviada(dia)),
    citas.length > 0 ? contar(citas.length, 'cita') : 'Sin citas',
  );
