/*
 * Turns stored invoices into the JSON that the routes answer with, and gives lists their search,
 * order and paging. `documentoJson` builds the part that sales and purchases share, with lines and
 * payments nested in it. The list helpers belong in a fixed order: filter, then sort, then
 * `pagina`, because the cut goes by position.
 */
import { plano } from '../../plano';
import { estadoDe, euros, pagadoDe, pendienteDe, totalDe, totales } from './importes';
import { type Documento, type Linea, type Pago, type Sociedad, terceroDe } from './modelo';

export const lineaJson = (linea: Linea) => ({
  concepto: linea.concepto,
  cantidad: linea.cantidad,
  precio: linea.precio === undefined ? undefined : euros(linea.precio),
  base: euros(linea.base),
  iva_pct: linea.ivaPct,
  exenta: linea.exenta ?? false,
  retencion_pct: linea.retencionPct ?? 0,
  cuenta_codigo: linea.cuenta ?? null,
  categoria: linea.categoria,
});

const pagoJson = ({ bancos }: Sociedad, pago: Pago) => ({
  id: pago.id,
  fecha: pago.fecha,
  cuenta_bancaria: bancos.find(({ id }) => id === pago.cuenta)?.nombre ?? 'Cuenta del administrador',
  asiento_numero: pago.asiento,
  importe: euros(pago.importe),
});

/** What a received and an issued invoice have in common on the wire. */
export function documentoJson(sociedad: Sociedad, documento: Documento, hoy: string) {
  const { base, iva, retencion } = totales(documento);
  const tercero = terceroDe(sociedad, documento);
  // A received invoice with neither a stated total nor lines has no amount to show yet. Its total
  // and pending amount go out as null rather than zero, and `estadoDe` is not asked.
  const sinTotal = documento.lado === 'recibida' && documento.total === null && documento.lineas.length === 0;
  return {
    id: documento.id,
    numero: documento.numero,
    tipo: documento.tipo,
    estado: sinTotal ? 'pendiente' : estadoDe(documento, hoy),
    fecha: documento.fecha,
    vencimiento: documento.vencimiento,
    base: euros(base),
    iva: euros(iva),
    retencion: euros(retencion),
    total: sinTotal ? null : euros(totalDe(documento)),
    [documento.lado === 'emitida' ? 'cobrado' : 'pagado']: euros(pagadoDe(documento)),
    pendiente: sinTotal ? null : euros(pendienteDe(documento)),
    luz_contable: documento.asiento === null ? 'sin_asiento' : 'contabilizada',
    asiento_numero: documento.asiento,
    contacto: tercero && {
      id: tercero.id,
      nombre: documento.aNombreDe?.id === tercero.id ? documento.aNombreDe.nombre : tercero.nombre,
      nif: tercero.nif,
    },
    lineas: documento.lineas.map(lineaJson),
    movimientos: documento.pagos.map((pago) => pagoJson(sociedad, pago)),
  };
}

/** Whether a search finds one of these texts; an empty one finds everything. */
export const coincide = (q: string | undefined, ...textos: (string | null | undefined)[]) =>
  !q || textos.some((texto) => plano(texto ?? '').includes(plano(q)));

/**
 * Sorts a copy, so the stored list keeps its own order. An undated record compares as '' and comes
 * last; on equal dates the higher id goes first.
 */
export const recientesPrimero = <T extends { id: number; fecha: string | null }>(lista: T[]) =>
  [...lista].sort((a, b) => (b.fecha ?? '').localeCompare(a.fecha ?? '') || b.id - a.id);

/**
 * Query values arrive as text, hence `Number`. Offset '30' with limit '30' gives positions 30 to
 * 59, and an offset past the end gives an empty page.
 */
export function pagina<T>(lista: T[], { limit = '30', offset = '0' }: Record<string, string>) {
  return lista.slice(Number(offset), Number(offset) + Number(limit));
}
