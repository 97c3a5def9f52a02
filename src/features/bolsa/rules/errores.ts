/*
 * Turns a failed request into one Spanish sentence for the instructor. `mensajeErrorBolsa` tries
 * its sources from the most exact to the vaguest and returns at the first that has something to
 * say, so the order of its steps is the rule. `codigoErrorBolsa` is also for callers that act on
 * the code, as the PIN window does.
 */
import { enTabla } from '@/shared/format/tabla';
import { errorField, isApiError } from '@/shared/api/ApiError';
import { juntar } from '@/shared/format/texto';

/** For every write of the job board. */
const MENSAJES_ERROR_BOLSA = {
  rango_supera_techo: 'Tu techo actual no permite ese plazo',
  sin_adscripcion: 'No estás dado de alta en esa autoescuela para ese permiso',
  sin_numeracion_dgt: 'Tu autoescuela no tiene numeración DGT configurada',
  pin_requerido: 'Bajar el precio requiere PIN de responsable',
  pin_invalido: 'PIN incorrecto',
  oferta_duplicada: 'Ya tienes una oferta igual',
  sin_adhesion: 'Falta firmar la adhesión',
  candidatura_no_pendiente: 'Este candidato ya no está disponible',
  sin_plazas: 'No te quedan plazas en esa oferta',
  contrato_ya_firmado: 'El alumno ya ha firmado: solo puedes cancelar el contrato',
  contrato_no_vivo: 'Este contrato ya está cerrado',
  contrato_no_cancelable: 'Este contrato ya no se puede cancelar',
  motivo_requerido: 'Indica el motivo de la cancelación',
};

export const codigoErrorBolsa = (error: unknown) => errorField(error, 'error');

export function mensajeErrorBolsa(error: unknown, fallback = 'No se ha podido completar'): string {
  // A known code beats the server's own words: 'pin_invalido' with the message 'No coincide' reads
  // "PIN incorrecto".
  const conocido = enTabla(MENSAJES_ERROR_BOLSA, codigoErrorBolsa(error));
  if (conocido) return conocido;
  // Comes before the status check, so a 403 that explains itself is not reduced to the general
  // sentence about access. Either part may be missing: 'desde ayer' alone is shown without a dash.
  const dicho = juntar(' — ', errorField(error, 'mensaje'), errorField(error, 'detalle'));
  if (dicho) return dicho;
  // From here on `status` and `noConnection` are read, which belong to an ApiError; anything else
  // thrown gets the fallback.
  if (!isApiError(error)) return fallback;
  if (error.status === 401 || error.status === 403) return 'No tienes acceso a la bolsa';
  return error.noConnection ? 'Sin conexión. Inténtalo de nuevo.' : fallback;
}
