import { msDeFecha } from '@/shared/format/timestamp';

import type { SesionCurso } from '../services/agenda';
import { horasEntre } from './horas';
import { sesionInicioMs } from './sesion';

interface Bloque {
  fecha: string;
  fin: number;
  horas: number;
  /** How many times its hours count; 0 when no session of it counts them by student. */
  alumnos: number;
}

const bloqueDe = (sesion: SesionCurso): Bloque => ({
  fecha: sesion.fecha,
  fin: msDeFecha(sesion.fin),
  horas: sesion.horas > 0 ? sesion.horas : horasEntre(sesion.inicio, sesion.fin),
  alumnos: sesion.duplicaAlumnos ? Math.max(1, sesion.nAlumnos) : 0,
});

/** What course sessions are worth. Those taught at the same time make one block, and are not counted twice. */
export function computoSesiones(sesiones: SesionCurso[]): { bloques: number; horas: number } {
  const enOrden = [...sesiones].sort(
    (a, b) => a.fecha.localeCompare(b.fecha) || sesionInicioMs(a) - sesionInicioMs(b),
  );
  const bloques: Bloque[] = [];
  for (const sesion of enOrden) {
    const nuevo = bloqueDe(sesion);
    const abierto = bloques.at(-1);
    if (abierto?.fecha === sesion.fecha && msDeFecha(sesion.inicio) < abierto.fin) {
      if (nuevo.fin > abierto.fin) abierto.fin = nuevo.fin;
      abierto.horas = Math.max(abierto.horas, nuevo.horas);
      abierto.alumnos += nuevo.alumnos;
    } else bloques.push(nuevo);
  }
  const contados = bloques.filter(({ horas, alumnos }) => horas > 0 || alumnos > 0);
  return {
    bloques: contados.length,
    horas: contados.reduce((suma, { horas, alumnos }) => suma + horas * Math.max(1, alumnos), 0),
  };
}
