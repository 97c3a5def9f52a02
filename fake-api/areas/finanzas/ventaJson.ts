/*
 * Gives an issued invoice its two outward forms, JSON and PDF. `ventaJson` extends the shared
 * `documentoJson` with the links between an invoice and its corrective ones. The link is read from
 * `rectificaA` on the corrective invoice, so the opposite direction is found by searching the
 * company's sales.
 */
import { type Answer, ok } from '../../http';
import { pdfDe } from '../../pdf';
import { totales } from './importes';
import { type Emitida, type Sociedad, terceroDe } from './modelo';
import { documentoJson } from './respuestas';

const rectificativasDe = ({ emitidas }: Sociedad, { id }: Emitida) =>
  emitidas.filter(({ rectificaA }) => rectificaA === id);

/** The code that says why a sale cannot be corrected; null when it can. */
export function motivoNoRectificable(sociedad: Sociedad, venta: Emitida) {
  // The order settles which reason is given when several hold: a corrective invoice that is also
  // annulled reports the first code.
  if (venta.tipo === 'rectificativa') return 'cannot_rectify_rectificativa';
  if (rectificativasDe(sociedad, venta).length > 0) return 'factura_already_rectificated';
  return venta.anulada ? 'invalid_state' : null;
}

const referencia = ({ id, numero }: Emitida) => ({ id, numero });

export function ventaJson(sociedad: Sociedad, venta: Emitida, hoy: string) {
  const original = sociedad.emitidas.find(({ id }) => id === venta.rectificaA);
  const motivo = motivoNoRectificable(sociedad, venta);
  return {
    ...documentoJson(sociedad, venta, hoy),
    rectifica_a: original ? referencia(original) : null,
    rectificada_por: rectificativasDe(sociedad, venta).map(referencia),
    puede_rectificar: motivo === null,
    motivo_no_rectificable: motivo,
    adjuntos: [],
  };
}

/**
 * Takes cents: 123456 becomes '1234,56 EUR', without a thousands separator.
 */
const importe = (centimos: number) => `${(centimos / 100).toFixed(2).replace('.', ',')} EUR`;

/** The answer that holds an invoice as a PDF. One without a number is a draft. */
export function pdfVenta(sociedad: Sociedad, venta: Emitida): Answer {
  // The withholding is printed with its sign turned, so 1500 shows as '-15,00 EUR', and its line
  // is dropped when it is zero.
  const { base, iva, retencion, total } = totales(venta);
  const pdf = pdfDe([
    [
      venta.numero ? `Factura ${venta.numero}` : 'Borrador de factura',
      sociedad.nombre,
      `Fecha: ${venta.fecha}`,
      `Cliente: ${terceroDe(sociedad, venta)?.nombre ?? ''}`,
      '',
      ...venta.lineas.map((linea) => `${linea.concepto}: ${importe(linea.base)}`),
      '',
      `Base: ${importe(base)}`,
      `IVA: ${importe(iva)}`,
      ...(retencion === 0 ? [] : [`Retención: ${importe(-retencion)}`]),
      `Total: ${importe(total)}`,
    ],
  ]);
  return ok(pdf, { 'content-type': 'application/pdf' });
}
