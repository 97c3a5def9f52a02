import { formatoEuro } from '@/shared/format/dinero';

import type { DocumentoCasado, PropuestaApunte, PropuestaFactura } from '../services/registros';
import { evaluarSeleccion, mensajeEvaluacion, puedeConfirmar, quedaPorConciliar } from './seleccionConciliar';

export interface FacturaElegida extends Omit<DocumentoCasado, 'total'> {
  /** All that is pending of it, without a sign. */
  importe: number;
}

/** Invoices or one journal line, never both. */
export interface Seleccion {
  /** By `claveDoc`, in the order in which they were chosen. */
  seleccionFacturas: ReadonlyMap<string, FacturaElegida>;
  apunteElegido: number | null;
}

export const SIN_SELECCION: Seleccion = { seleccionFacturas: new Map(), apunteElegido: null };

export const claveDoc = ({ tipo, id }: Pick<DocumentoCasado, 'tipo' | 'id'>) => `${tipo}:${id}`;

export const facturaDe = ({ documento, importe_pendiente }: PropuestaFactura): FacturaElegida => ({
  ...documento,
  importe: Math.abs(importe_pendiente),
});

export function alternarFactura(seleccion: Seleccion, factura: FacturaElegida): Seleccion {
  const seleccionFacturas = new Map(seleccion.seleccionFacturas);
  if (!seleccionFacturas.delete(claveDoc(factura))) seleccionFacturas.set(claveDoc(factura), factura);
  return { seleccionFacturas, apunteElegido: null };
}

/** A chosen invoice goes with the amount that its row shows, which a reload may have changed since it was ticked. */
export function alDia(seleccion: Seleccion, propuestas: PropuestaFactura[]): Seleccion {
  const seleccionFacturas = new Map(seleccion.seleccionFacturas);
  for (const factura of propuestas.map(facturaDe))
    if (seleccionFacturas.has(claveDoc(factura))) seleccionFacturas.set(claveDoc(factura), factura);
  return { ...seleccion, seleccionFacturas };
}

export const alternarApunte = ({ apunteElegido }: Seleccion, apunteId: number): Seleccion => ({
  ...SIN_SELECCION,
  apunteElegido: apunteElegido === apunteId ? null : apunteId,
});

/** What the footer says of a selection, and whether it may be sent. */
export function medirSeleccion(
  { seleccionFacturas, apunteElegido }: Seleccion,
  restante: number,
  apuntes: PropuestaApunte[],
) {
  const conApunte = apunteElegido !== null;
  const elegidos = conApunte
    ? apuntes.filter(({ apunte_id }) => apunte_id === apunteElegido)
    : [...seleccionFacturas.values()];
  const importes = elegidos.map(({ importe }) => importe);
  const evaluacion = evaluarSeleccion({ restante, seleccion: importes });
  const queda = quedaPorConciliar(restante, importes);
  const cuantos = conApunte ? 1 : seleccionFacturas.size;
  const cuadra = conApunte ? 'Cuadra: se concilia con el Diario.' : 'Cuadra: se casa con las facturas.';
  // A line that a reload no longer proposes counts for nothing, so it does not square either.
  const apunteCorto = conApunte && (evaluacion.tipo === 'diferencia' || evaluacion.tipo === 'vacia');
  return {
    cuantos,
    resumen: `Seleccionados ${cuantos} · ${queda < 0 ? 'sobran' : 'quedan'} ${formatoEuro(Math.abs(queda))}`,
    mensaje: apunteCorto
      ? 'Los apuntes tienen que cuadrar exactamente con el movimiento.'
      : (mensajeEvaluacion(evaluacion) ?? cuadra),
    enRojo: evaluacion.tipo === 'excede' || evaluacion.tipo === 'diferencia_excesiva',
    confirmable: conApunte ? evaluacion.tipo === 'ok' : puedeConfirmar(evaluacion),
    diferencia: evaluacion.tipo === 'diferencia' ? evaluacion.importe : null,
  };
}
