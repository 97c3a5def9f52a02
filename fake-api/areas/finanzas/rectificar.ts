/*
 * Previews and issues the corrective invoice of a sale. The preview gives the expected number, the
 * mirrored lines and the reason, if there is one, why it cannot be corrected. Issuing checks that
 * reason again, makes a draft, limits it to the original, books the refund if one is asked for and
 * only then issues it.
 */
import { type Call, ok } from '../../http';
import { borrador, expedir, leerLineas, serieDe } from './facturar';
import { euros, pagadoDe, totalDe } from './importes';
import type { Emitida, Libros, Sociedad } from './modelo';
import { registrarPago } from './pagos';
import { lineaJson } from './respuestas';
import { buscar, rechazar, type Ruta } from './ruta';
import { motivoNoRectificable, ventaJson } from './ventaJson';

/**
 * Copies the lines, so the original stays as it was. The quantity keeps its sign and the price
 * turns, so 2 at 5000 becomes 2 at -5000, with base -10000. A missing price stays missing.
 */
const enNegativo = ({ lineas }: Emitida) =>
  lineas.map((linea) => ({ ...linea, base: -linea.base, precio: linea.precio && -linea.precio }));

/** Corrective invoices. One without lines mirrors the stored lines of its original, to the cent. */
export function rectificar(ruta: Ruta, { hoy }: Libros) {
  ruta('GET', '/ventas/:id/rectificar', (sociedad, { params }) => {
    const original = buscar(sociedad.emitidas, params.id);
    const { serie, siguiente } = serieDe(sociedad, 'rectificativa', hoy());
    return ok({
      serie,
      siguiente_numero_previsto: siguiente,
      lineas_negativas: enNegativo(original).map(lineaJson),
      motivo_no_rectificable: motivoNoRectificable(sociedad, original),
    });
  });

  function emitirRectificativa(sociedad: Sociedad, { params, body }: Call) {
    const original = buscar(sociedad.emitidas, params.id);
    if (motivoNoRectificable(sociedad, original)) rechazar(409, 'no_rectificable');
    if (typeof body.motivo !== 'string' || body.motivo.trim().length < 5) rechazar(400, 'motivo_corto');
    const venta = borrador(sociedad, {
      tipo: 'rectificativa',
      fecha: hoy(),
      terceroId: original.terceroId,
      rectificaA: original.id,
      lineas: body.lineas === undefined ? enNegativo(original) : leerLineas(sociedad, body.lineas, -1),
    });
    // The draft's total is negative, hence the sign. Against an original of 12100 cents, -12100
    // passes and -12101 is refused.
    if (-totalDe(venta) > totalDe(original))
      rechazar(400, 'lineas_invalidas', { detalle: 'restan más que la factura original' });
    // No more goes back than was collected, nor than is corrected.
    const importe = euros(Math.min(pagadoDe(original), -totalDe(venta)));
    // importe goes last so that it overrides one sent in the body, and in euros because
    // registrarPago converts it back to cents. With 5000 collected of 12100 and a full correction,
    // 50 euros go back; with nothing collected the 0 is refused. This runs before expedir, so a
    // refused refund leaves the invoice unissued.
    if (body.devolver_cobro) registrarPago(sociedad, venta, { ...body.devolver_cobro, importe });
    expedir(sociedad, venta);
    return ok(ventaJson(sociedad, venta, hoy()));
  }
  ruta('POST', '/ventas/:id/rectificar', emitirRectificativa, 'facturar');
}
