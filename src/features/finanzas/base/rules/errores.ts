import { type ApiError, errorField, isApiError } from '@/shared/api/ApiError';
import { statusDe } from '@/shared/api/statusDe';
import { ArchivoPerdido } from '@/shared/api/subir';
import { enTabla } from '@/shared/format/tabla';

import { TEXTOS_ERROR } from './textosError';

/** Nothing was sent: no company is in use. */
export class SinSociedadError extends Error {
  constructor() {
    super('sin_sociedad');
    this.name = 'SinSociedadError';
  }
}

/** A file did not come. Its message is for the user. */
export class ErrorDeDescarga extends Error {}

/** The body's `error` alone: here its `code` is no code of the platform. */
export const codigoDeError = (error: unknown) => errorField(error, 'error');

export const estadoDeError = statusDe;

export function diferenciaDeError(error: unknown): number | null {
  const diferencia = isApiError(error) ? Number(error.body.diferencia) : NaN;
  return Number.isFinite(diferencia) ? diferencia : null;
}

/**
 * The platform may have done the write: no answer came, it broke down, or its success could not be read. It knows no key
 * against duplicates, so only the user can keep such a write from happening twice.
 */
export function resultadoDesconocido(error: unknown): boolean {
  if (!isApiError(error) || error.sessionFailed) return false;
  return error.status === null || error.status >= 500 || error.status < 300;
}

const POR_ESTADO: Record<number, string> = {
  401: 'La sesión ha caducado. Vuelve a entrar.',
  403: 'Este perfil no tiene acceso a finanzas.',
  404: 'No está disponible en esta sociedad.',
  429: 'Demasiadas peticiones seguidas. Espera un momento.',
};

const SIN_MAS = 'No se pudo completar.';

function textoDeRespuesta(error: ApiError, status: number): string {
  const codigo = codigoDeError(error);
  const deTabla = enTabla(TEXTOS_ERROR, codigo);
  const detalle = error.field('detalle');
  if (status === 409) {
    const fecha = codigo === 'periodo_cerrado' && error.field('fecha');
    const cerrado =
      fecha && `El periodo contable del ${fecha} está cerrado: no se puede escribir en esa fecha.`;
    return detalle || cerrado || deTabla || 'No se puede hacer en el estado actual.';
  }
  if (status === 400 && codigo === 'lineas_invalidas' && detalle) return `Revisa las líneas: ${detalle}`;
  if (status === 400) return deTabla ?? detalle ?? 'La petición no es válida.';
  if (status === 412) return deTabla ?? detalle ?? 'Falta configuración en la sociedad para hacer esto.';
  if (status >= 500) return 'Error del servidor. Inténtalo más tarde.';
  return POR_ESTADO[status] ?? detalle ?? deTabla ?? (error.message || SIN_MAS);
}

/** One sentence for any failure. Only the app's own errors speak Spanish: another's message is not shown. */
export function mensajeDeError(error: unknown): string {
  if (error instanceof SinSociedadError) return TEXTOS_ERROR.empresa_requerida;
  if (error instanceof ArchivoPerdido || error instanceof ErrorDeDescarga) return error.message;
  if (!isApiError(error)) return SIN_MAS;
  return error.status === null ? 'Sin conexión' : textoDeRespuesta(error, error.status);
}
