/** An instructor's hours of a month, as the office reviews them. */

interface HorasRetiradas {
  fecha: string;
  hora: string;
  alumnos: string[];
  duracionHoras: number;
}

/** 04/03 09:00 · Lucía Marín · 1,5 h */
export function lineaRetirada({ fecha, hora, alumnos, duracionHoras }: HorasRetiradas): string {
  const horas = String(Number(duracionHoras.toFixed(2))).replace('.', ',');
  return `${fecha.slice(8, 10)}/${fecha.slice(5, 7)} ${hora} · ${alumnos.join(', ') || 'Sin alumno'} · ${horas} h`;
}

/** Parts the concepts that count towards the month's total from those that don't. */
export function desgloseHorasMes<Concepto extends { computa: boolean }, Retirada>(mes: {
  total: number;
  conceptos: Concepto[];
  retiradas?: Retirada[] | null;
}) {
  return {
    total: mes.total,
    computables: mes.conceptos.filter(({ computa }) => computa),
    noComputa: mes.conceptos.filter(({ computa }) => !computa),
    retiradas: mes.retiradas ?? [],
  };
}
