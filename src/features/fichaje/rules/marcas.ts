import { horaEscrita } from '@/shared/format/horas';

import type { AlumnoDelDia, EventoFichaje, JornadaKiosko, MarcaFichaje } from '../types';

/** What the device knows of an event without its picture. */
export type Apunte = Pick<EventoFichaje, 'inscripcionId' | 'fecha' | 'tipo' | 'hora' | 'metodo'>;

/** The platform's marks, and of the device's own the first of each type that the platform does not hold yet. */
export function juntarMarcas(dePlataforma: MarcaFichaje[], propias: Apunte[]): MarcaFichaje[] {
  const marcas = [...dePlataforma];
  for (const { tipo, hora, metodo } of propias)
    if (!marcas.some((marca) => marca.tipo === tipo))
      marcas.push({ tipo, hora, horaLocal: horaEscrita(hora), metodo });
  return marcas;
}

export const aplanarAlumnos = (jornada: Pick<JornadaKiosko, 'jornadas'> | null): AlumnoDelDia[] =>
  (jornada?.jornadas ?? []).flatMap(({ cursoId, nombre, alumnos }) =>
    alumnos.map((alumno) => ({ ...alumno, cursoId, cursoNombre: nombre })),
  );
