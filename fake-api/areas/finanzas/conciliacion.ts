/*
 * Links bank movements to what explains them, in two ways that exclude each other. A movement is
 * either matched with invoices, where the link is a payment held by the document, or reconciled
 * with one journal line, where the link is that line's `movimientoId`. Each way has a route that
 * makes the link and one that undoes it, and undoing requires the movement's period to be open.
 */
import { ok } from '../../http';
import { apunteDe, casacionesDe, casar, exigirRestante, type Partida } from './casaciones';
import { centimos } from './importes';
import type { Documento, Sociedad } from './modelo';
import { movimientoJson } from './movimientos';
import { buscar, exigirAbierto, rechazar, type Ruta } from './ruta';

function partidasDe({ emitidas, recibidas }: Sociedad, items: unknown): Partida[] {
  if (!Array.isArray(items) || items.length === 0) rechazar(400, 'body_invalido');
  const partidas = items.map(({ tipo, id, importe }) => {
    const documentos: Documento[] = tipo === 'emitida' ? emitidas : recibidas;
    const documento = documentos.find((uno) => uno.id === id) ?? rechazar(409, 'documento_no_disponible');
    return { documento, importe: centimos(importe) };
  });
  // The set compares documents by identity, so one listed twice makes it smaller than `items`: two
  // items on one invoice give 1 < 2 and are refused.
  if (new Set(partidas.map(({ documento }) => documento)).size < items.length) rechazar(400, 'body_invalido');
  return partidas;
}

/** Settling a movement with invoices or with a journal line, and taking either back. */
export function conciliacion(ruta: Ruta) {
  ruta('POST', '/bancos/movimientos/:id/casar', (sociedad, { params, body }) => {
    const movimiento = buscar(sociedad.movimientos, params.id);
    const motivo = body.forzar_diferencia?.motivo?.trim();
    // A missing reason compares undefined with 5, which is false, so it is refused just like one
    // of four letters.
    if (body.forzar_diferencia && !(motivo?.length >= 5)) rechazar(400, 'body_invalido');
    casar(sociedad, movimiento, partidasDe(sociedad, body.items), motivo);
    return ok(movimientoJson(sociedad, movimiento));
  });

  ruta('DELETE', '/bancos/casaciones/:id', (sociedad, { params }) => {
    // The id in the path is a payment's, so the matches of each movement are flattened into one
    // list under their payment's id, keeping the movement alongside.
    const { movimiento, documento, pago } = buscar(
      sociedad.movimientos.flatMap((movimiento) =>
        casacionesDe(sociedad, movimiento).map((una) => ({ ...una, movimiento, id: una.pago.id })),
      ),
      params.id,
    );
    exigirAbierto(sociedad, movimiento.fecha);
    // The payment is recognised by identity, which works because the spread above copies the
    // reference and not the payment.
    documento.pagos = documento.pagos.filter((uno) => uno !== pago);
    // It explained what was missing from the whole, which is no longer whole.
    delete movimiento.ajuste;
    return ok(movimientoJson(sociedad, movimiento));
  });

  ruta('POST', '/bancos/movimientos/:id/conciliar', (sociedad, { params, body }) => {
    const movimiento = buscar(sociedad.movimientos, params.id);
    // Called for its refusal alone; the amount it returns is not used.
    exigirRestante(sociedad, movimiento);
    if (casacionesDe(sociedad, movimiento).length > 0) rechazar(409, 'casado_con_facturas');
    if (body.apunte_ids?.length !== 1) rechazar(400, 'un_solo_apunte');
    const apunte = buscar(sociedad.apuntes, body.apunte_ids[0]);
    if (apunte.movimientoId !== null || apunte.cuentaId !== movimiento.cuentaId)
      rechazar(409, 'documento_no_disponible');
    // One cent of difference passes: -1200 against -1201 is accepted, -1202 is not.
    if (Math.abs(apunte.importe - movimiento.importe) > 1) rechazar(409, 'no_cuadra');
    apunte.movimientoId = movimiento.id;
    return ok(movimientoJson(sociedad, movimiento));
  });

  ruta('DELETE', '/bancos/conciliaciones/:id', (sociedad, { params }) => {
    // Here the id is the movement's own, since a journal line's link has no id of its own.
    const movimiento = buscar(sociedad.movimientos, params.id);
    if (casacionesDe(sociedad, movimiento).length > 0) rechazar(409, 'casado_con_facturas');
    const apunte = apunteDe(sociedad, movimiento) ?? rechazar(409, 'no_conciliado');
    exigirAbierto(sociedad, movimiento.fecha);
    apunte.movimientoId = null;
    return ok(movimientoJson(sociedad, movimiento));
  });
}
