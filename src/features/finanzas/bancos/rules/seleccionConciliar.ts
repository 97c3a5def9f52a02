/*
 * Decides whether the amounts chosen for a bank movement cover what is left of it. Both sides are
 * taken without sign and rounded to cents, and the gap between them falls into one of five
 * outcomes, from which permission and wording are then read.
 */
import { numero } from '@/shared/format/numero';

const TOLERANCIA = 0.01;
const TOPE_DIFERENCIA = 50;

export type EvaluacionSeleccion = { suma: number; queda: number } & (
  | { tipo: 'vacia' | 'ok' }
  | { tipo: 'excede'; exceso: number }
  | { tipo: 'diferencia' | 'diferencia_excesiva'; importe: number }
);

/** Unlike `redondear2`, with no correction for floating point. Adding 0 turns a -0 into 0. */
const alCentimo = (importe: number) => Math.round(importe * 100) / 100 + 0;

const sumar = (importes: number[]) => importes.reduce((suma, importe) => suma + Math.abs(importe), 0);

/** How the chosen amounts compare with what is left of a movement. Signs never matter. */
export function evaluarSeleccion({
  restante,
  seleccion,
}: {
  restante: number;
  seleccion: number[];
}): EvaluacionSeleccion {
  const suma = alCentimo(sumar(seleccion));
  // Rounded once more because the subtraction leaves a tail: 100 - 99.99 comes out slightly above
  // 0.01 and would miss the tolerance.
  const queda = alCentimo(alCentimo(Math.abs(restante)) - suma);
  // Tested before the tolerance, so that choosing nothing is not "ok" even when nothing is left.
  if (seleccion.length === 0) return { tipo: 'vacia', suma, queda };
  if (Math.abs(queda) <= TOLERANCIA) return { tipo: 'ok', suma, queda: 0 };
  if (queda < 0) return { tipo: 'excede', suma, queda, exceso: -queda };
  // The cap is widened by the same cent: 50.01 is still a difference that can be confirmed, 50.02
  // is too much.
  const tipo = queda <= alCentimo(TOPE_DIFERENCIA + TOLERANCIA) ? 'diferencia' : 'diferencia_excesiva';
  return { tipo, suma, queda, importe: queda };
}

/** Below 0 when the amounts exceed what is left. */
export const quedaPorConciliar = (restante: number, importes: number[]) =>
  alCentimo(Math.abs(restante) - sumar(importes));

export const puedeConfirmar = ({ tipo }: EvaluacionSeleccion) => tipo === 'ok' || tipo === 'diferencia';

export const cubreRestante = (restante: number, importe: number) =>
  evaluarSeleccion({ restante, seleccion: [importe] }).tipo === 'ok';

export function mensajeEvaluacion(evaluacion: EvaluacionSeleccion) {
  switch (evaluacion.tipo) {
    case 'excede':
      return 'La selección pasa de lo que queda del movimiento.';
    case 'diferencia':
      return `Falta una diferencia de ${numero(evaluacion.importe, 2)} €: se pedirá el motivo.`;
    case 'diferencia_excesiva':
      return `Faltan más de ${TOPE_DIFERENCIA} €: busca otro documento o crea uno nuevo.`;
    // For "ok" and "vacia" the caller supplies its own words.
    default:
      return null;
  }
}
