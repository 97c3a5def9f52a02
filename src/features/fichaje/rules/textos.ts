import { fechaNumerica } from '@/shared/format/calendario';
import { horaEscrita } from '@/shared/format/horas';
import { enTabla } from '@/shared/format/tabla';

import type { EventoFichaje, TipoFichaje } from '../types';

/** "Lucía" for "Lucía Marín Soto" and for "Marín Soto, Lucía María". */
export function nombreDePila(nombre: string) {
  const trasLaComa = nombre.slice(nombre.indexOf(',') + 1);
  return trasLaComa.trim().split(/\s+/)[0] || nombre.trim();
}

export const mensajeDuplicado = (tipo: TipoFichaje) => `Ya tiene la ${tipo} registrada`;

/** For an event that the clock on the instructor's phone did not take. */
const ERRORES_PROFESOR = {
  consentimiento_requerido: 'Sin consentimiento biométrico — puede fichar con firma',
  facial_deshabilitado: 'El reconocimiento facial está desactivado — ficha con firma',
  fichaje_no_activado: 'El fichaje no está activado para este curso',
  fuera_de_scope: 'El curso no está en tu ámbito',
};

export const mensajeErrorEventoProfesor = (codigo: string | null | undefined) =>
  enTabla(ERRORES_PROFESOR, codigo) ?? 'No se pudo registrar el fichaje';

/** For a queued event that is given up. */
export const mensajeAbandono = ({ tipo, fecha, hora }: EventoFichaje, nombreAlumno: string) =>
  `No se pudo registrar la ${tipo} de ${nombreAlumno} del ${fechaNumerica(fecha)} a las ${horaEscrita(hora)}.`;
