/*
 * Turns requests about a company's purchases into reads of and changes to its `recibidas`. A write
 * finds or builds one purchase, passes it to a helper that judges and alters it, and answers with
 * what recibidaJson makes of it. Refusals go through rechazar, which stops the request at that
 * point, so the checks stand before the changes they guard.
 */
import { ok } from '../../http';
import { casarNuevo, exigirRestante } from './casaciones';
import { lineasDe } from './cuerpoRecibida';
import { baseDe, compras, delMes, doceMeses, euros, pendienteDe, sumar, totales } from './importes';
import { type Libros, nuevoAsiento, nuevoId, type Recibida, type Sociedad } from './modelo';
import { registrarPago } from './pagos';
import { proveedorDe } from './proveedores';
import { recibidaJson } from './recibidas';
import { buscar, exigirAbierto, rechazar, type Ruta } from './ruta';

function resumenJson(sociedad: Sociedad, hoy: string) {
  const todas = compras(sociedad);
  // Amounts stay in cents while they are added and become euros only in the answer. The current
  // month is read as the last of the twelve, so doceMeses must end with it.
  const meses = doceMeses(hoy).map((mes) => ({ mes, gastos: baseDe(delMes(todas, mes)) }));
  return {
    ultimos_12_meses: euros(sumar(meses, ({ gastos }) => gastos)),
    mes_actual: euros(meses.at(-1)!.gastos),
    pendiente_pago: euros(sumar(todas, pendienteDe)),
    meses: meses.map(({ mes, gastos }) => ({ mes, gastos: euros(gastos) })),
  };
}

function reabrir(sociedad: Sociedad, compra: Recibida) {
  if (compra.revision !== 'validada') rechazar(409, 'no_validada');
  if (compra.anulada) rechazar(409, 'anulada');
  // A reconciled payment would also fail the next check, so this one goes first to give the more
  // precise reason.
  if (compra.pagos.some(({ movimientoId }) => movimientoId !== null)) rechazar(409, 'conciliada');
  if (compra.pagos.length > 0) rechazar(409, 'pagada');
  // The period that counts is that of the registration date; the invoice's own date serves only
  // where there is none.
  exigirAbierto(sociedad, compra.fechaRegistro ?? compra.fecha!);
  compra.revision = 'propuesta';
  compra.asiento = null;
}

/** It knows no key: sent twice, it is booked twice. */
function crear(sociedad: Sociedad, cuerpo: any) {
  const { numero, fecha, vencimiento = null, banco_mov_id: movimientoId } = cuerpo;
  // A missing date is tested as the text "undefined" and fails the pattern too.
  if (!numero || !/^\d{4}-\d\d-\d\d$/.test(fecha)) rechazar(400, 'body_invalido');
  exigirAbierto(sociedad, fecha);
  const lineas = lineasDe(sociedad, cuerpo.lineas);
  const { total } = totales({ lado: 'recibida', lineas });
  // The match must be exact to the cent: no difference is tolerated here.
  if (movimientoId && total !== exigirRestante(sociedad, buscar(sociedad.movimientos, movimientoId)))
    rechazar(409, 'no_cuadra');
  const compra: Recibida = {
    terceroId: proveedorDe(sociedad, cuerpo.proveedor).id,
    id: nuevoId(sociedad),
    lado: 'recibida',
    tipo: 'factura',
    revision: 'validada',
    numero,
    fecha,
    vencimiento,
    lineas,
    total,
    pagos: [],
    adjuntos: [],
    asiento: nuevoAsiento(sociedad),
  };
  // Matching precedes the push, so a refusal here leaves the purchase out of `recibidas`.
  if (movimientoId) casarNuevo(sociedad, compra, movimientoId);
  sociedad.recibidas.push(compra);
  return compra;
}

/** Purchases: their summary, and entering, paying and reopening one. Before `recibidas`, whose ":id" would take "resumen". */
export function comprasContabilizadas(ruta: Ruta, libros: Libros) {
  ruta('GET', '/recibidas/resumen', (sociedad) => ok(resumenJson(sociedad, libros.hoy())));

  ruta('POST', '/recibidas/manual', (sociedad, { body }) =>
    ok(recibidaJson(libros, sociedad, crear(sociedad, body))),
  );

  ruta('POST', '/recibidas/:id/pagos', (sociedad, { params, body }) => {
    const compra = buscar(sociedad.recibidas, params.id);
    registrarPago(sociedad, compra, body);
    return ok({ documento: recibidaJson(libros, sociedad, compra) });
  });

  ruta('POST', '/recibidas/:id/reabrir', (sociedad, { params }) => {
    const compra = buscar(sociedad.recibidas, params.id);
    reabrir(sociedad, compra);
    return ok(recibidaJson(libros, sociedad, compra));
  });
}
