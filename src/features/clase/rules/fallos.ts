import { errorField, isApiError } from '@/shared/api/ApiError';

/** The status with which the platform answered this very call. A failed refresh is no answer to it. */
export const estadoRespuesta = (error: unknown) =>
  isApiError(error) && !error.sessionFailed ? error.status : null;

/** The first of these fields that the platform's answer to this very call holds. */
export const dicho = (error: unknown, ...campos: string[]) =>
  estadoRespuesta(error) === null ? null : errorField(error, ...campos);

/** Why a student's signature was not taken; never a bare machine code. */
export function textoFalloAsistencia(error: unknown) {
  const frase = dicho(error, 'error');
  return (
    dicho(error, 'message') ??
    (frase && !/^[A-Z0-9_]+$/.test(frase)
      ? frase
      : 'No se pudo guardar la firma. Comprueba la conexión e inténtalo de nuevo.')
  );
}
