import type { Outcome, Result } from '@/shared/offline/result';

import type { Desenlace, ResultadoFichaje, TipoFichaje } from '../types';

const ACEPTADOS = ['creado', 'duplicado', 'reclasificado_salida'];

/** The platform has answered, and has not taken the event. */
class Rechazo extends Error {
  constructor(readonly codigo: string | null) {
    super(codigo ?? 'sin veredicto');
  }
}

/** A student who is still there is told of a refusal, and can sign or try again. */
export const resultadoEnVivo = (veredicto?: ResultadoFichaje): Result<ResultadoFichaje> =>
  veredicto && veredicto.status !== 'error'
    ? { type: 'sent', answer: veredicto }
    : { type: 'refused', error: new Rechazo(veredicto?.error ?? null) };

/** A queued event was confirmed to its student, so it is not given up at the first no. */
export function resultadoEnCola(veredicto?: ResultadoFichaje): Result<ResultadoFichaje> {
  if (!veredicto) return { type: 'waiting' };
  return ACEPTADOS.includes(veredicto.status)
    ? { type: 'sent', answer: veredicto }
    : { type: 'failed', error: new Rechazo(veredicto.error) };
}

export function desenlaceDe(outcome: Outcome<ResultadoFichaje>, enviado: TipoFichaje): Desenlace {
  switch (outcome.type) {
    case 'sent': {
      const { answer } = outcome;
      return {
        type: 'registrado',
        tipo: answer?.tipoEfectivo ?? enviado,
        duplicado: answer?.status === 'duplicado',
      };
    }
    case 'refused':
      return outcome.error instanceof Rechazo
        ? { type: 'rechazado', codigo: outcome.error.codigo }
        : { type: 'fallido' };
    case 'unsaved':
      return { type: 'sinGuardar' };
    default:
      return { type: 'encolado' };
  }
}
