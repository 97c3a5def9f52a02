/*
 * Turns what became of a clock event into a toast's text and kind. The settled outcomes are tested
 * first, then those still waiting on the device, and what is left is a refusal, whose HTTP status
 * picks the words. No order of calls is needed, as it holds no state.
 */
import { isApiError } from '@/shared/api/ApiError';
import { NO_SE_PUDO_GUARDAR, type Outcome } from '@/shared/offline/result';
import type { ToastKind } from '@/shared/ui/feedback/useToastStore';

import type { EventoJornada } from '../services/jornada';

/** The toast that says what became of a tap. */
export function avisoFichaje(tipo: EventoJornada['tipo'], resultado: Outcome): [string, ToastKind] {
  const nombre = tipo === 'entrada' ? 'Entrada' : 'Salida';
  if (resultado.type === 'sent') return [`${nombre} registrada`, 'success'];
  if (resultado.type === 'unsaved') return [NO_SE_PUDO_GUARDAR, 'error'];
  const fallo = isApiError(resultado.error) ? resultado.error : null;
  // An error that is no API error counts as no connection; no error at all gets the neutral text.
  if (resultado.type !== 'refused') {
    const sinRespuesta = fallo ? fallo.noConnection : resultado.error !== undefined;
    return sinRespuesta
      ? [`${nombre} guardada sin conexión: se sincronizará al recuperar red`, 'info']
      : ['Guardado en el móvil: se sincronizará en breve', 'info'];
  }
  if (fallo?.status === 403) return ['No estás sujeto a registro de jornada', 'error'];
  // A null fallo ends here too, since undefined is not 409, so the lines below can read it.
  if (fallo?.status !== 409) return ['No se pudo registrar el fichaje', 'error'];
  return fallo.field('error') === 'ya_dentro'
    ? ['Ya tienes una entrada abierta: actualizo tu estado', 'warning']
    : ['No tienes ninguna entrada abierta: actualizo tu estado', 'warning'];
}
