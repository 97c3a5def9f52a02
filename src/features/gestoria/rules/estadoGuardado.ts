import type { EstadoGuardado } from '../types';

export const SIN_CONEXION = 'Sin conexión — la captura está guardada en el dispositivo y se reintentará';
export const CREACION_INCIERTA =
  'No se sabe si el trámite llegó a crearse. Compruébalo en la web antes de reintentar.';

export const conError = (
  guardado: EstadoGuardado,
  ultimoError: string,
  errorEsRed: boolean,
): EstadoGuardado => ({
  ...guardado,
  estado: 'error',
  ultimoError,
  errorEsRed,
  creacionEnCurso: undefined,
});

/** A save that was cut off goes on by itself, unless that could create the procedure a second time. */
export const interrumpido = (guardado: EstadoGuardado) =>
  guardado.creacionEnCurso
    ? conError(guardado, CREACION_INCIERTA, false)
    : conError(guardado, 'Guardado interrumpido — se reintentará', true);

/** Why a draft is still there after a save whose capture had been left. Only its next opening tries again. */
export function motivoSinGuardar({ estado, errorEsRed, ultimoError = '' }: EstadoGuardado) {
  if (estado === 'confirmar_duplicados')
    return 'Una de las partes se parece a un contacto que ya existe. Retoma la captura para confirmarlo.';
  return errorEsRed
    ? 'La captura está en el dispositivo. Retómala para terminar de guardar el trámite.'
    : ultimoError;
}

export const esperaRed = ({ estado, errorEsRed }: EstadoGuardado) =>
  estado === 'error' && errorEsRed === true;

/** Ms until a save that has failed so often is tried again: 4, 8, 16 and then 30 seconds. */
export const pausaTras = (intentos: number) => Math.min(2000 * 2 ** intentos, 30_000);
