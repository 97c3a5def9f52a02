/*
 * Takes a sale from the form to the books and serves the lists that help to fill it in. Preview
 * and issue share `leerFactura`, which checks the body and returns a draft without a number; the
 * preview prints that draft, and issuing goes on to number and post it. What can be previewed is
 * thus judged by the same rules as what can be issued.
 */
import { type Call, ok } from '../../http';
import { casarNuevo } from './casaciones';
import { borrador, categoriasDe, expedir, leerLineas } from './facturar';
import { ventas } from './importes';
import { type Libros, nuevoId, type Sociedad } from './modelo';
import { coincide, lineaJson, recientesPrimero } from './respuestas';
import { rechazar, type Ruta } from './ruta';
import { pdfVenta, ventaJson } from './ventaJson';

function leerFactura(sociedad: Sociedad, { body }: Call, hoy: string) {
  const { contacto_facturacion_id: terceroId, fecha_emision: fecha } = body;
  if (!sociedad.terceros.some(({ id }) => id === terceroId)) rechazar(400, 'cliente_requerido');
  // Dates in this form sort as text, so a plain comparison is enough to refuse one after today.
  if (!/^\d{4}-\d\d-\d\d$/.test(fecha) || fecha > hoy) rechazar(400, 'body_invalido');
  return borrador(sociedad, {
    tipo: 'factura',
    fecha,
    terceroId,
    lineas: leerLineas(sociedad, body.lineas, 1),
  });
}

/** Each concept once, as it was last invoiced. */
function conceptosDe(sociedad: Sociedad, q: string | undefined) {
  // The most recent sales come first, so the first line found for a concept holds its latest
  // price. Corrective invoices are left out, as their negative lines would be offered as prices
  // and counted as uses.
  const lineas = recientesPrimero(ventas(sociedad))
    .flatMap((venta) => (venta.tipo === 'factura' ? venta.lineas : []))
    .filter(({ concepto }) => coincide(q, concepto));
  return [...new Set(lineas.map(({ concepto }) => concepto))].map((concepto) => {
    const iguales = lineas.filter((linea) => linea.concepto === concepto);
    const { precio, iva_pct, exenta, categoria } = lineaJson(iguales[0]!);
    return { concepto, precio, iva_pct, exenta, categoria, veces: iguales.length };
  });
}

/** The third party of that NIF, opened if need be, and a client from now on. */
function abrirCliente(sociedad: Sociedad, { body: { nombre, nif, email } }: Call) {
  if (!nombre || !nif) rechazar(400, 'body_invalido');
  const { terceros } = sociedad;
  let tercero = terceros.find((uno) => uno.nif === nif);
  if (!tercero) {
    // A NIF that starts with a digit, X, Y or Z is taken as a person's: 12345678Z gives "fisica",
    // B31402779 gives "juridica".
    const tipo = /^[\dXYZ]/.test(nif) ? 'fisica' : 'juridica';
    tercero = { id: nuevoId(sociedad), nombre, nif, email, tipo, cuentas: {} };
    terceros.push(tercero);
  }
  // An account already held is kept. Otherwise the next follows from the number of clients, in
  // which this one does not yet count: with four clients it gets 4300005.
  tercero.cuentas.cliente ??= String(4300001 + terceros.filter(({ cuentas }) => cuentas.cliente).length);
  return tercero;
}

/** A new invoice, and what its form offers. Issuing knows no key: sent twice, it numbers two invoices. */
export function emitir(ruta: Ruta, { hoy }: Libros) {
  ruta('GET', '/ventas/categorias', (sociedad) =>
    ok({
      items: categoriasDe(sociedad).map(({ codigo, nombre }) => ({
        categoria: nombre,
        cuenta_codigo: codigo,
        cuenta_nombre: nombre,
      })),
    }),
  );

  ruta('GET', '/ventas/conceptos', (sociedad, { query }) => ok({ items: conceptosDe(sociedad, query.q) }));

  ruta('GET', '/ventas/clientes', ({ terceros }, { query }) =>
    ok({
      items: terceros
        .filter(({ cuentas, nombre, nif }) => cuentas.cliente && coincide(query.q, nombre, nif))
        .map(({ id, nombre, nif, email = null }) => ({ id, nombre, nif, email })),
    }),
  );

  ruta(
    'POST',
    '/ventas/clientes',
    (sociedad, call) => ok({ id: abrirCliente(sociedad, call).id }),
    'facturar',
  );

  // The draft is never passed to `expedir`, so a preview uses up no invoice number.
  ruta(
    'POST',
    '/ventas/vista-previa',
    (sociedad, call) => pdfVenta(sociedad, leerFactura(sociedad, call, hoy())),
    'facturar',
  );

  function emitirFactura(sociedad: Sociedad, call: Call) {
    const venta = leerFactura(sociedad, call, hoy());
    // Matching comes before issuing: if it is refused, the sale has taken no number and is not in
    // `emitidas`, so the series keeps no gap.
    if (call.body.banco_mov_id !== undefined) casarNuevo(sociedad, venta, call.body.banco_mov_id);
    expedir(sociedad, venta);
    return ok(ventaJson(sociedad, venta, hoy()));
  }
  ruta('POST', '/ventas', emitirFactura, 'facturar');
}
