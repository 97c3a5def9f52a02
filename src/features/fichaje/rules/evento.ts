/*
 * Builds the clock event of one student from the details of the clocking, the moment and an id
 * given by the caller. It reads no clock and makes no id itself, so the same input gives the same
 * event.
 */
import { formatIsoConOffset } from '@/shared/format/horas';

import type { AlumnoDelDia, DetalleFichaje, EventoFichaje } from '../types';

interface Datos extends DetalleFichaje, Pick<EventoFichaje, 'fecha' | 'tipo' | 'modalidad'> {
  alumno: Pick<AlumnoDelDia, 'inscripcionId' | 'cursoId'>;
}

/** The percentage is rounded to one decimal here. */
export function crearEvento(datos: Datos, ahora: Date, clientUuid: string): EventoFichaje {
  const { alumno, fecha, tipo, metodo, modalidad, verificacionPct, fotoEvidenciaBase64, firmaBase64 } = datos;
  // Optional fields are left out rather than set to undefined. The percentage is compared with
  // undefined, so 0 is kept, and 92.46 becomes 92.5.
  return {
    clientUuid,
    inscripcionId: alumno.inscripcionId,
    cursoId: alumno.cursoId,
    fecha,
    tipo,
    hora: formatIsoConOffset(ahora),
    metodo,
    ...(modalidad && { modalidad }),
    ...(verificacionPct !== undefined && { verificacionPct: Math.round(verificacionPct * 10) / 10 }),
    ...(fotoEvidenciaBase64 && { fotoEvidenciaBase64 }),
    ...(firmaBase64 && { firmaBase64 }),
  };
}
