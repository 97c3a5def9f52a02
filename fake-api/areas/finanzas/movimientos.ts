/*
 * Turns bank movements into JSON for two readings: the statement of one account, filtered and
 * paged, and a single movement with its matches and proposals. Both share the same statement line
 * and the same measure of progress, so a row and its detail agree. Nothing is written here; the
 * remaining amount and the balance are asked of the books each time.
 */
import { ok } from '../../http';
import { apunteDe, casacionesDe, restanteDe } from './casaciones';
import { entre, euros } from './importes';
import type { Movimiento, Sociedad } from './modelo';
import { documentoBreve, propuestasDe } from './propuestas';
import { coincide, pagina } from './respuestas';
import { buscar, type Ruta } from './ruta';
import { extractoDe, ibanMascarado, saldoBanco } from './saldos';

function lineaDeExtracto(sociedad: Sociedad, movimiento: Movimiento) {
  const { id, fecha, concepto, importe, cuentaId } = movimiento;
  const saldo = saldoBanco(sociedad, buscar(sociedad.bancos, cuentaId), movimiento);
  return { id, fecha, concepto, importe: euros(importe), saldo_posterior: euros(saldo) };
}

/**
 * Progress is measured on absolute amounts, and the sign returns only in restante. For a charge of
 * -30000 cents with 10000 left, restante is -100 euros, importe_conciliado 200 and pct 66.66.
 * Rounding down keeps pct below 100 while a cent is left: 99999 of 100000 gives 99.99. The
 * movement's amount must not be 0, since it is the divisor.
 */
function avance(sociedad: Sociedad, movimiento: Movimiento) {
  const entero = Math.abs(movimiento.importe);
  const restante = restanteDe(sociedad, movimiento);
  return {
    restante: euros(Math.sign(movimiento.importe) * restante),
    importe_conciliado: euros(entero - restante),
    pct: Math.floor((10_000 * (entero - restante)) / entero) / 100,
  };
}

/**
 * A movement may be settled by matches with invoices or by a journal line. Both shapes are present
 * in the answer, with an empty list or nulls for the one that does not apply.
 */
export function movimientoJson(sociedad: Sociedad, movimiento: Movimiento) {
  const cuenta = buscar(sociedad.bancos, movimiento.cuentaId);
  const apunte = apunteDe(sociedad, movimiento);
  return {
    ...lineaDeExtracto(sociedad, movimiento),
    cuenta_id: cuenta.id,
    cuenta: { nombre: cuenta.nombre, iban_mascarado: ibanMascarado(cuenta) },
    conciliado: avance(sociedad, movimiento),
    casaciones: casacionesDe(sociedad, movimiento).map(({ documento, pago }) => ({
      id: pago.id,
      importe: euros(pago.importe),
      documento: documentoBreve(sociedad, documento),
    })),
    conciliacion_apuntes: {
      apunte_id: apunte?.id ?? null,
      grupo_id: null,
      asiento_numero: apunte?.asiento ?? null,
    },
    propuestas: propuestasDe(sociedad, movimiento),
  };
}

/** Reading the banks' statements. */
export function movimientos(ruta: Ruta) {
  ruta('GET', '/bancos/:id/movimientos', (sociedad, { params, query }) => {
    const { estado, sentido, desde, hasta, q } = query;
    // An amount is searched as it is written in Spanish, so -1234.5 euros is compared as
    // "-1234,50". The filters have already made a new array, so reversing it in place leaves the
    // books' own order alone.
    const hallados = entre(extractoDe(sociedad, buscar(sociedad.bancos, params.id)), desde, hasta)
      .filter((uno) => !estado || estado === (restanteDe(sociedad, uno) > 0 ? 'pendientes' : 'conciliados'))
      .filter((uno) => !sentido || sentido === (uno.importe < 0 ? 'salidas' : 'entradas'))
      .filter((uno) => coincide(q, uno.concepto, euros(uno.importe).toFixed(2).replace('.', ',')))
      .reverse();
    // Balances are worked out for the rows of the page alone, while total counts what passed the
    // filters.
    const items = pagina(hallados, query).map((uno) => {
      const { pct, restante } = avance(sociedad, uno);
      return { ...lineaDeExtracto(sociedad, uno), pct, restante };
    });
    return ok({ items, total: hallados.length });
  });

  ruta('GET', '/bancos/movimientos/:id', (sociedad, { params }) =>
    ok(movimientoJson(sociedad, buscar(sociedad.movimientos, params.id))),
  );
}
