/*
 * Words the next class or session for the home's card. The choice was made in `siguienteDe`; here
 * its `minutos` only decide between "under way", a countdown and an hour.
 */
import { nombreAlumno } from '@/features/agenda';
import { contar, unir } from '@/shared/format/texto';

import type { Siguiente } from './resumen';
import { formatHora, labelDiaFuturo } from './textos';

const franja = (inicio: string, fin: string) => `${formatHora(inicio)} – ${formatHora(fin)}`;

/** The three lines of the home's first card. */
export function textoSiguiente(siguiente: Exclude<Siguiente, { tipo: 'libre' }>, ahora: number) {
  const { minutos } = siguiente;
  // Sessions carry their own field names, so they are done first; past this block only classes
  // remain.
  if (siguiente.tipo === 'sesion') {
    const { inicio, fin, cursoNombre, nAlumnos, cursoCentro } = siguiente.sesion;
    const cuando = minutos < 60 ? `en ${minutos} min` : `a las ${formatHora(inicio)}`;
    return {
      etiqueta: minutos <= 0 ? 'Sesión en curso ahora' : `Tu próxima sesión · ${cuando}`,
      titulo: cursoNombre,
      detalle: unir(franja(inicio, fin), nAlumnos > 0 && contar(nAlumnos, 'alumno'), cursoCentro),
    };
  }
  const {
    fecha_hora_inicio: inicio,
    fecha_hora_fin: fin,
    vehiculo_matricula,
    ubicacion_recogida,
  } = siguiente.clase;
  const titulo = nombreAlumno(siguiente.clase) ?? 'Sin alumno';
  // A class of a later day is told by its day, with no countdown.
  if (siguiente.tipo === 'futura')
    return {
      etiqueta: 'Próxima clase',
      titulo,
      detalle: unir(labelDiaFuturo(inicio, ahora), franja(inicio, fin), vehiculo_matricula),
    };
  // Under an hour it counts down, from 60 minutes on it gives the hour: 59 is "En 59 min", 60 is
  // "A las 11:00". Zero or less is caught below, before this text is used.
  const cuando = minutos < 60 ? `En ${minutos} min` : `A las ${formatHora(inicio)}`;
  return {
    etiqueta: minutos <= 0 ? 'En curso ahora' : cuando,
    titulo,
    detalle: unir(franja(inicio, fin), vehiculo_matricula, ubicacion_recogida),
  };
}
