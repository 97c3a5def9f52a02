import { ok } from '../../http';
import { baseDe, compras, delMes, doceMeses, euros, pendienteDe, sumar } from './importes';
import type { Libros, Recibida, Sociedad } from './modelo';
import { registrarPago } from './pagos';
import { recibidaJson } from './recibidas';
import { buscar, exigirAbierto, rechazar, type Ruta } from './ruta';

function resumenJson(sociedad: Sociedad, hoy: string) {
  const todas = compras(sociedad);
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
  if (compra.pagos.some(({ movimientoId }) => movimientoId !== null)) rechazar(409, 'conciliada');
  if (compra.pagos.length > 0) rechazar(409, 'pagada');
  exigirAbierto(sociedad, compra.fechaRegistro ?? compra.fecha!);
  compra.revision = 'propuesta';
  compra.asiento = null;
}

/** Purchases: their summary, paying one and reopening it. Before `recibidas`, whose ":id" would take "resumen". */
export function comprasContabilizadas(ruta: Ruta, libros: Libros) {
  ruta('GET', '/recibidas/resumen', (sociedad) => ok(resumenJson(sociedad, libros.hoy())));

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
