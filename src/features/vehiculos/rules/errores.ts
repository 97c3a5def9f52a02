/** The words for a failed write. The sheets differ on purpose in what wins, the platform's sentence or its code. */
import { statusDe } from '@/shared/api/statusDe';
import { enTabla } from '@/shared/format/tabla';
import { errorField, isApiError } from '@/shared/api/ApiError';

import { MAX_PAGINAS_PAPEL } from './papeles';

const SIN_CONEXION = 'Sin conexión. Vuelve a intentarlo con cobertura.';
const FUERA_DE_ALCANCE = 'Este vehículo ya no está en tu alcance.';

/**
 * False for an error that is not an `ApiError`, which then falls through to the general sentence.
 */
const sinRespuesta = (error: unknown) => isApiError(error) && error.noConnection;
const mensaje = (error: unknown) => errorField(error, 'message');

/** A figure in the body of a refusal. */
export function cifraDe(error: unknown, campo: string) {
  // A number in the body is returned as it is, 0 included; otherwise the field is tried as text,
  // and the result may be empty-handed.
  const valor = isApiError(error) ? error.body[campo] : null;
  return typeof valor === 'number' ? valor : errorField(error, campo);
}

/**
 * Looks the refusal's `error` field up in a sheet's own table. Without a match the callers go on
 * to their next choice.
 */
function porCodigo(error: unknown, textos: Record<string, string>) {
  return enTabla(textos, errorField(error, 'error'));
}

/**
 * Both the status and the code have to match, since a 409 can also mean other conflicts, such as a
 * paper that already exists.
 */
export const is409KmRetroceso = (error: unknown) =>
  statusDe(error) === 409 && errorField(error, 'code') === 'km_retroceso';

/**
 * Here the `error` field is shown as it comes, so this suits answers that carry a sentence there
 * rather than a code.
 */
export const extractError = (error: unknown, otro: string) => errorField(error, 'error', 'message') ?? otro;

export function mensajeErrorKm(error: unknown, otro: string) {
  if (sinRespuesta(error)) return SIN_CONEXION;
  const propio = porCodigo(error, {
    VEHICULO_FUERA_DE_CENTRO: 'Ese vehículo no es de tu centro.',
    VEHICULO_INACTIVO: 'El vehículo está dado de baja.',
    FOTO_REQUERIDA: 'Un arqueo sin foto del cuentakilómetros no vale.',
  });
  // The platform's sentence wins; the table above speaks only when there is none, and `otro` when
  // the code is unknown as well.
  return mensaje(error) ?? propio ?? otro;
}

export function mensajeErrorTaller(error: unknown) {
  if (sinRespuesta(error)) return SIN_CONEXION;
  // Tested before the body is looked at, so a 404 gets this sentence whatever message came with
  // it.
  if (statusDe(error) === 404) return 'El servidor aún no admite el taller desde la app.';
  const propio = porCodigo(error, {
    archivo_demasiado_grande: 'La foto de la factura pesa demasiado.',
    tipo_no_permitido: 'Ese archivo no vale como factura.',
    'Vehículo no asignado': FUERA_DE_ALCANCE,
  });
  return mensaje(error) ?? propio ?? 'No se pudo guardar el paso por el taller.';
}

export function mensajeErrorItv(error: unknown) {
  if (sinRespuesta(error))
    return 'Sin conexión. La foto sigue en tu galería: vuelve a intentarlo con cobertura.';
  const dicho = mensaje(error);
  // One text for both spellings of the code. The platform's sentence is preferred because it may
  // say more than the fixed one.
  const futura = dicho ?? 'La fecha de la inspección no puede ser futura.';
  // The two number plates for `matricula_distinta`; one that the answer lacks is shown as '?'.
  const [leida, vehiculo] = ['leida', 'vehiculo'].map((campo) => errorField(error, campo) ?? '?');
  const propio = porCodigo(error, {
    FECHA_FUTURA: futura,
    fecha_futura: futura,
    km_invalido: dicho ?? 'Los kilómetros no son válidos.',
    itv_duplicada: 'Esta ITV ya está registrada en el vehículo.',
    itv_anterior_a_ultima:
      dicho ?? 'La inspección es anterior a la última registrada: revisa el año o confírmalo.',
    matricula_distinta: `El informe es de ${leida} y el vehículo es ${vehiculo}: confirma la matrícula.`,
    archivo_requerido: 'Falta la foto del informe.',
    not_found: FUERA_DE_ALCANCE,
  });
  // Unlike the km and workshop sheets, the table wins over the platform's sentence. Entries built
  // with `dicho` still give that sentence precedence, while `itv_duplicada` always shows its own
  // text.
  return propio ?? dicho ?? 'No se pudo registrar la ITV';
}

/** The same with status and code, for whoever the instructor asks for help. */
export function falloItv(error: unknown) {
  const [status, codigo] = [statusDe(error), errorField(error, 'error')];
  // A 409 with `itv_duplicada` ends in ' (HTTP 409 · itv_duplicada)'; without a code only the
  // status stands there, and without a status nothing is added.
  return mensajeErrorItv(error) + (status === null ? '' : ` (HTTP ${status}${codigo ? ` · ${codigo}` : ''})`);
}

export function mensajeErrorPapel(error: unknown) {
  if (sinRespuesta(error)) return 'Sin conexión. Las páginas siguen aquí: vuelve a intentarlo con cobertura.';
  // The page limit comes from the refusal's `max` if it has one, so a limit changed on the
  // platform shows correctly; the app's own constant is the fallback.
  const propio = porCodigo(error, {
    demasiadas_paginas: `Máximo ${cifraDe(error, 'max') ?? MAX_PAGINAS_PAPEL} páginas: escanea solo las que importan o sube el PDF por la web.`,
    archivo_demasiado_grande: 'El documento pasa de 10 MB: escanea menos páginas.',
    paginas_requeridas: 'Falta el documento: escanea al menos una página.',
    tipo_no_permitido: 'Solo se admiten imágenes o PDF.',
    tipo_invalido: 'Ese papel no se sube desde la app.',
    documento_duplicado: 'Alguien acaba de subir este mismo papel. Vuelve a cargar la ficha.',
    not_found: FUERA_DE_ALCANCE,
  });
  // Used only when neither the code nor a message explains the failure: a bare 500 gives 'No se
  // pudo subir (error 500).'.
  const status = statusDe(error);
  return (
    propio ??
    mensaje(error) ??
    (status ? `No se pudo subir (error ${status}).` : 'No se pudo subir el documento.')
  );
}
