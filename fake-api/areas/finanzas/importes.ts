import { masDias } from '../../madrid';
import type { Documento, Linea, Sociedad } from './modelo';

/** An amount of the wire, in cents; NaN when it is no number. */
export const centimos = (euros: unknown) => (typeof euros === 'number' ? Math.round(euros * 100) : NaN);

export const euros = (centimos: number) => centimos / 100;

export const sumar = <T>(lista: T[], importe: (uno: T) => number) =>
  lista.reduce((suma, uno) => suma + importe(uno), 0);

/** Halves go away from zero, so that a credit note mirrors its invoice. */
function porcentaje(base: number, pct: number) {
  const parte = Math.floor((Math.abs(base) * Math.round(pct * 100) + 5000) / 10_000);
  return base < 0 ? 0 - parte : parte;
}

/** VAT is rounded on each line; withholding on each line of a purchase, but once on the base of a sale. */
export function totales({ lado, lineas }: { lado: Documento['lado']; lineas: Linea[] }) {
  const base = sumar(lineas, (linea) => linea.base);
  const iva = sumar(lineas, (linea) => (linea.exenta ? 0 : porcentaje(linea.base, linea.ivaPct)));
  const retencion =
    lado === 'emitida'
      ? porcentaje(base, lineas[0]?.retencionPct ?? 0)
      : sumar(lineas, (linea) => porcentaje(linea.base, linea.retencionPct ?? 0));
  return { base, iva, retencion, total: base + iva - retencion };
}

export const totalDe = (documento: Documento) =>
  (documento.lado === 'recibida' ? documento.total : null) ?? totales(documento).total;

/** Paid or collected, with the sign of the total. */
export const pagadoDe = (documento: Documento) =>
  sumar(documento.pagos, ({ importe }) => (totalDe(documento) < 0 ? -importe : importe));

/** Whether it counts in the books: posted and not cancelled. */
export const contabilizado = (documento: Documento) =>
  !documento.anulada && (documento.lado === 'emitida' || documento.revision === 'validada');

/** With the sign of the total. */
export const pendienteDe = (documento: Documento) =>
  documento.anulada ? 0 : totalDe(documento) - pagadoDe(documento);

export const compras = ({ recibidas }: Sociedad) => recibidas.filter(contabilizado);

export const ventas = ({ emitidas }: Sociedad) => emitidas.filter(contabilizado);

/** Something is pending past its due date, or thirty days after its issue when it has none. */
export function vencido(documento: Documento, hoy: string) {
  const limite = documento.vencimiento ?? masDias(documento.fecha ?? hoy, 30);
  return pendienteDe(documento) !== 0 && limite < hoy;
}

export function estadoDe(documento: Documento, hoy: string) {
  if (documento.anulada) return 'anulada';
  if (pendienteDe(documento) === 0) return 'pagada';
  if (documento.pagos.length > 0) return 'parcial';
  return vencido(documento, hoy) ? 'vencida' : 'pendiente';
}

/** Those dated in a range; an end that is missing is open. */
export const entre = <T extends { fecha: string | null }>(lista: T[], desde?: string, hasta?: string) =>
  lista.filter(({ fecha }) => (!desde || (fecha ?? '') >= desde) && (!hasta || (fecha ?? '') <= hasta));

/** Income and expenses are net amounts. */
export const baseDe = (documentos: Documento[]) => sumar(documentos, (uno) => totales(uno).base);

/** The month (YYYY-MM) so many months before that of a day. */
export const mesAnterior = (dia: string, meses: number) =>
  new Date(Date.UTC(Number(dia.slice(0, 4)), Number(dia.slice(5, 7)) - 1 - meses)).toISOString().slice(0, 7);

/** Oldest first, ending with today's. */
export const doceMeses = (hoy: string) => Array.from({ length: 12 }, (_, i) => mesAnterior(hoy, 11 - i));

export const delMes = <T extends { fecha: string | null }>(lista: T[], mes: string) =>
  lista.filter(({ fecha }) => fecha?.startsWith(mes));
