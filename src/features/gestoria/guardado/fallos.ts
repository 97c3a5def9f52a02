import { errorField, isApiError } from '@/shared/api/ApiError';

import { conError, SIN_CONEXION } from '../rules/estadoGuardado';
import { TramiteDuplicadoError } from '../services/tramites';
import type { EstadoGuardado } from '../types';

/** A failure that only the user can get past, in the words for them. */
export class FalloGuardado extends Error {}

/** The platform has not had its say on the request. */
const esErrorDeRed = (error: unknown) =>
  isApiError(error) ? error.noConnection || error.sessionFailed : !(error instanceof FalloGuardado);

export function trasFallo(antes: EstadoGuardado, error: unknown): EstadoGuardado {
  if (error instanceof TramiteDuplicadoError) {
    const duda = { duplicados: error.duplicados, parteDuplicada: error.parte };
    return { ...antes, ...duda, estado: 'confirmar_duplicados', creacionEnCurso: undefined };
  }
  const contado = { ...antes, intentos: antes.intentos + 1 };
  if (esErrorDeRed(error)) return conError(contado, SIN_CONEXION, true);
  const texto = errorField(error, 'error') || (error as Error).message || 'Error al guardar el trámite';
  return conError(contado, texto, false);
}
