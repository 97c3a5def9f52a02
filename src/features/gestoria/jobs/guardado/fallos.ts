import { errorField, isApiError } from '@/shared/api/ApiError';

import { conError, SIN_CONEXION } from '../../rules/estadoGuardado';
import { TramiteDuplicadoError } from '../../services/tramites';
import type { EstadoGuardado } from '../../types';

/** A failure that only the user can get past, in the words for them. */
export class FalloGuardado extends Error {}

/** The platform has not had its say on the request. */
export const esErrorDeRed = (error: unknown) =>
  isApiError(error)
    ? error.noConnection || error.sessionFailed
    : !(error instanceof FalloGuardado || error instanceof TramiteDuplicadoError);

/** What a gateway says when it has lost the platform's answer. */
const DE_PASARELA = [502, 504];

/** The request may have reached the platform, and nothing says what it made of it. */
export function quedaEnDuda(error: unknown) {
  if (!isApiError(error) || error.sessionFailed) return false;
  const { status } = error;
  return status === null || status < 300 || (DE_PASARELA.includes(status) && !error.field('error'));
}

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
