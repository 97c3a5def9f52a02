/*
 * Holds the messages about applying a chip reading to a contact, and sorts a failed attempt into a
 * conflict, a final refusal or one worth repeating. The HTTP status decides the kind; the
 * platform's error code only refines the wording.
 */
import { isApiError } from '@/shared/api/ApiError';

export const MENSAJE_CHIP_INCOMPLETO = 'El chip no ha dado el número o el nombre. Vuelve a leerlo.';
export const MENSAJE_DNI_OTRA_PERSONA = 'Este DNI es de otra persona. No se ha guardado nada.';
export const MENSAJE_DNI_EN_OTRA_FICHA = 'Este DNI ya está en otra ficha. No se ha guardado nada.';
export const MENSAJE_CONTACTO_NO_ENCONTRADO = 'No se encuentra el contacto. No se ha guardado nada.';
export const MENSAJE_GUARDADO_SIN_RED = 'No se ha podido guardar. Revisa la conexión y reintenta.';
export const MENSAJE_SIN_DNI = 'El contacto no tiene DNI: léelo con el chip o regístralo primero';

export interface ClasificacionErrorChip {
  /** Only "reintentar" may be sent again; the other two end the matter. */
  tipo: 'conflicto' | 'final' | 'reintentar';
  mensaje: string;
}

/** What became of a chip reading that the platform did not apply to a contact. */
export function clasificarErrorChip(error: unknown): ClasificacionErrorChip {
  // A failed session is treated like no answer at all: the status becomes 0 and the attempt may be
  // repeated.
  const answer = isApiError(error) && !error.sessionFailed ? error : null;
  const status = answer?.status ?? 0;
  // Only a 4xx is a verdict on the reading itself. From here on, sending the same again is not
  // offered.
  if (status < 400 || status > 499) return { tipo: 'reintentar', mensaje: MENSAJE_GUARDADO_SIN_RED };
  const codigo = answer?.body.error;
  if (status === 409) {
    const enOtraFicha = codigo === 'dni_en_otra_ficha';
    return { tipo: 'conflicto', mensaje: enOtraFicha ? MENSAJE_DNI_EN_OTRA_FICHA : MENSAJE_DNI_OTRA_PERSONA };
  }
  if (status === 404) return { tipo: 'final', mensaje: MENSAJE_CONTACTO_NO_ENCONTRADO };
  if (status === 413)
    return { tipo: 'final', mensaje: 'La foto del chip es demasiado grande. No se ha guardado nada.' };
  // The platform's own code is shown when it is a text that is not empty: "faltan_datos" gives
  // "faltan_datos. No se ha guardado nada."
  const motivo = typeof codigo === 'string' && codigo ? codigo : 'Datos no válidos';
  return { tipo: 'final', mensaje: `${motivo}. No se ha guardado nada.` };
}
