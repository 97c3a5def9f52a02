/*
 * Turns sales and their lines into the short Spanish texts shown for them. The functions only read
 * the record; where a text depends on the state, the caller passes it in, because the stored one
 * may differ from the one reckoned.
 */
import { admiteCobro, impuestosDeLinea } from '@/features/finanzas/base';
import { euros } from '@/shared/format/dinero';
import { hayImporte } from '@/shared/format/importes';
import { juntar, unir } from '@/shared/format/texto';

import type { LineaVenta, RefVenta, Venta } from '../services/registros';
import { pendienteDeVenta } from './estadoDeVenta';

export const tituloVenta = ({ tipo, numero }: Venta) =>
  juntar(' ', tipo === 'rectificativa' ? 'Rectificativa' : 'Factura', numero);

export function textoPendiente(venta: Venta, estado: string) {
  const pendiente = pendienteDeVenta(venta);
  // Both conditions are needed: an unknown total can be 'pendiente' and still leave 0 to collect.
  if (!admiteCobro(estado) || !hayImporte(pendiente)) return null;
  return unir(
    `Pendiente de cobro: ${euros(pendiente)}`,
    venta.cobrado !== 0 && `cobrado ${euros(venta.cobrado)}`,
  );
}

/**
 * Falls back to the id when the invoice has no number.
 */
const refDoc = (relacion: string, { id, numero }: RefVenta) => ({
  id,
  texto: `${relacion} ${numero ?? `nº ${id}`}`,
});

/** The invoice that it corrects, and those that correct it. */
export const relacionadasDe = ({ rectifica_a, rectificada_por }: Venta) => [
  ...(rectifica_a ? [refDoc('Rectifica a', rectifica_a)] : []),
  ...rectificada_por.map((otra) => refDoc('Rectificada por', otra)),
];

export function detalleDeLinea(linea: LineaVenta) {
  const { cantidad, precio, cuenta_codigo } = linea;
  // One unit, or an unknown quantity, leaves `false` here and so no units in the text; 1.5 is
  // written "1,5".
  const unidades =
    cantidad !== null && cantidad !== 1 && `${String(cantidad).replace('.', ',')} × ${euros(precio)}`;
  return unir(unidades, impuestosDeLinea(linea), cuenta_codigo);
}
