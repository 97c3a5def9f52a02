import { contar } from '@/shared/format/texto';

import type { AlumnoFichaje, ProgresoPreparacion } from '../types';

const inscripciones = (alumnos: AlumnoFichaje[]) =>
  new Set(alumnos.map(({ inscripcionId }) => inscripcionId)).size;

/** "3/12 han fichado": who has an entry, whether or not they have left since. */
export function textoHanFichado(alumnos: AlumnoFichaje[]): string {
  const conEntrada = alumnos.filter(({ fichajes }) => fichajes.some(({ tipo }) => tipo === 'entrada'));
  return `${inscripciones(conEntrada)}/${inscripciones(alumnos)} han fichado`;
}

/** "2 pendientes de enviar", for the end of a line; nothing while none waits. */
export const textoPendientes = (cuantos: number) =>
  cuantos > 0 ? `${contar(cuantos, 'pendiente')} de enviar` : null;

/** "2 fichajes pendientes de enviar", for a line of its own; nothing while none waits. */
export const textoFichajesPendientes = (cuantos: number) =>
  cuantos > 0 ? `${contar(cuantos, 'fichaje pendiente', 'fichajes pendientes')} de enviar` : null;

/** Nothing once the reference faces have been read. */
export const textoPreparacion = ({ done, total, ready }: ProgresoPreparacion) =>
  !ready && total > 0 ? `Preparando reconocimiento… ${done}/${total}` : null;
