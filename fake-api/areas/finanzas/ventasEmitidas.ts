/*
 * Answers requests about a company's sales from its stored invoices, mostly by way of `ventaJson`.
 * Changes to collections are left to `registrarPago` and `anularPago`; the invoice is converted
 * after them, so the answer shows its new state. `hoy` is called on each request rather than once
 * at set-up, because an invoice's state depends on the date.
 */
import { ok } from '../../http';
import { baseDe, delMes, doceMeses, entre, estadoDe, euros, pendienteDe, sumar, ventas } from './importes';
import { type Emitida, type Libros, terceroDe } from './modelo';
import { anularPago, registrarPago } from './pagos';
import { coincide, pagina, recientesPrimero } from './respuestas';
import { buscar, rechazar, type Ruta } from './ruta';
import { pdfVenta, ventaJson } from './ventaJson';

/**
 * 'pendiente_vencida' lets through whatever still has an amount open, overdue or not. Any other
 * value must equal the state that `estadoDe` works out.
 */
const enEstado = (venta: Emitida, estado: string, hoy: string) =>
  estado === 'pendiente_vencida' ? pendienteDe(venta) !== 0 : estadoDe(venta, hoy) === estado;

/**
 * Checks the shape alone: a domain without a dot, or with a single character after the last one,
 * is turned down. The type is tested first because the list comes from the client and may hold
 * anything.
 */
const esDireccion = (texto: unknown) => typeof texto === 'string' && /^[^\s@]+@[^\s@]+\.\w{2,}$/.test(texto);

/** The invoices that a company has issued: list and summary, collections, PDF and e-mail. */
export function ventasEmitidas(ruta: Ruta, { hoy }: Libros) {
  ruta('GET', '/ventas', (sociedad, { query }) => {
    const { estado, tipo, desde, hasta, q, tercero } = query;
    const halladas = entre(sociedad.emitidas, desde, hasta).filter((venta) => {
      const cliente = terceroDe(sociedad, venta);
      return (
        (!estado || enEstado(venta, estado, hoy())) &&
        (!tipo || venta.tipo === tipo) &&
        (!tercero || venta.terceroId === Number(tercero)) &&
        coincide(q, venta.numero, cliente?.nombre, cliente?.nif)
      );
    });
    // Sorting must come before paging, or each page would be ordered only within itself. `total`
    // counts the filtered invoices, while `pendiente_cobro` covers the company's sales whatever
    // the filters say.
    return ok({
      items: pagina(recientesPrimero(halladas), query).map((venta) => ventaJson(sociedad, venta, hoy())),
      total: halladas.length,
      pendiente_cobro: euros(sumar(ventas(sociedad), pendienteDe)),
      sin_emisora: !sociedad.emisora,
    });
  });

  ruta('GET', '/ventas/resumen', (sociedad) => {
    const todas = ventas(sociedad);
    // Built from the list of months and not from the invoices, so a month without sales still
    // appears. `mes_actual` relies on the last entry being the current month.
    const meses = doceMeses(hoy()).map((mes) => ({ mes, base: baseDe(delMes(todas, mes)) }));
    return ok({
      ultimos_12_meses: euros(sumar(meses, ({ base }) => base)),
      mes_actual: euros(meses.at(-1)!.base),
      pendiente_cobro: euros(sumar(todas, pendienteDe)),
      meses: meses.map(({ mes, base }) => ({ mes, ingresos: euros(base) })),
      sin_emisora: !sociedad.emisora,
    });
  });

  ruta('GET', '/ventas/:id', (sociedad, { params }) =>
    ok(ventaJson(sociedad, buscar(sociedad.emitidas, params.id), hoy())),
  );

  ruta('GET', '/ventas/:id/pdf', (sociedad, { params }) =>
    pdfVenta(sociedad, buscar(sociedad.emitidas, params.id)),
  );

  ruta('POST', '/ventas/:id/cobros', (sociedad, { params, body }) => {
    const venta = buscar(sociedad.emitidas, params.id);
    registrarPago(sociedad, venta, body);
    return ok({ documento: ventaJson(sociedad, venta, hoy()) });
  });

  ruta('DELETE', '/ventas/:id/cobros/:cobro', (sociedad, { params }) => {
    const venta = buscar(sociedad.emitidas, params.id);
    anularPago(sociedad, venta, params.cobro);
    return ok(ventaJson(sociedad, venta, hoy()));
  });

  ruta('GET', '/ventas/:id/email', (sociedad, { params }) => {
    const venta = buscar(sociedad.emitidas, params.id);
    // Without a customer or an e-mail, `para` goes out empty; the client must then fill it in,
    // since the POST refuses an empty list.
    const email = terceroDe(sociedad, venta)?.email;
    return ok({
      para: email ? [email] : [],
      asunto: `Factura ${venta.numero} de ${sociedad.nombre}`,
      cuerpo: `Buenos días:\n\nAdjuntamos la factura ${venta.numero}.\n\nUn saludo,\n${sociedad.nombre}`,
    });
  });

  ruta('POST', '/ventas/:id/email', (sociedad, { params, body: { para } }) => {
    // Called just for its 404 when the id is unknown; the invoice itself is not used.
    buscar(sociedad.emitidas, params.id);
    if (!sociedad.emisora) rechazar(412, 'sin_emisora');
    if (!Array.isArray(para) || para.length === 0 || !para.every(esDireccion))
      rechazar(400, 'destinatario_invalido');
    // Nothing is sent or stored here: the answer repeats the recipients.
    return ok({ enviado_a: para });
  });
}
