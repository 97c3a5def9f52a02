/** Every way in which the app writes an amount. Each area's users know its own: pick by the example. */
import { esCifra } from './importes';
import { cifraEs, numero, numeroEs } from './numero';

type Cifra = number | null | undefined;

const NADA = '—';

/** 1234,50 € and 12.345,00 €, with a blank at which no line breaks; nothing is 0,00 €: payroll, payments and sign-ups. */
export const formatCurrency = (importe: Cifra) =>
  importe === null || importe === undefined ? '0,00 €' : `${numeroEs(importe, 2)}\u00a0€`;

/** As `formatCurrency`, but nothing is "—": an amount that did not come is not a receipt of nothing. */
export const importeRecibo = (importe: number | null) => (importe === null ? NADA : formatCurrency(importe));

/** 1234,50 €; a text that is no number stays as it came: fuel tickets and the workshop. */
export function formatImporte(importe: Cifra | string) {
  if (importe === null || importe === undefined || importe === '') return NADA;
  return Number.isFinite(Number(importe)) ? `${numeroEs(Number(importe), 2)} €` : String(importe);
}

/** 30 € and 2,50 €, with no point for thousands: the prices of the job board. */
export const formatEuros = (euros: number) =>
  `${Number.isInteger(euros) ? euros : euros.toFixed(2).replace('.', ',')} €`;

/** 1250€; halves go away from zero: enrolments and courses. */
export const eurosEnteros = (importe: number) => `${Math.sign(importe) * Math.round(Math.abs(importe))}€`;

/** 3.500 € and 3.500,50 €: the price of a vehicle in a transfer's summary. */
export const formatearImporte = (importe: number) => `${numero(importe, 2).replace(/,00$/, '')} €`;

/** 3500 € and 3500,5 €: the same price on the links that are sent to be signed. */
export const formatoEuros = (importe: number) => `${cifraEs(importe, 2)} €`;

/** −1.234,50 €, with a true minus sign; what is no number reads "—", as in all that follow: invoices. */
export const euros = (x: Cifra) => (esCifra(x) ? `${x < 0 ? '−' : ''}${numero(Math.abs(x), 2)} €` : NADA);

/** +1234,50 € */
export const textoDiferencia = (d: number) =>
  `${d > 0 ? '+' : d < 0 ? '−' : ''}${Math.abs(d).toFixed(2).replace('.', ',')} €`;

/** What rounds to zero has no sign. */
export function formatoNumero(x: Cifra, decimales = 2, signo = false): string {
  if (!esCifra(x)) return NADA;
  const valor = Math.round(Math.abs(x) * 10 ** decimales) / 10 ** decimales;
  const delante = valor === 0 ? '' : x < 0 ? '-' : signo ? '+' : '';
  return delante + numero(valor, decimales);
}

/** -1.234,50 €, with a hyphen: the finance edition's panels and banks. */
export const formatoEuro = (x: Cifra, { entero = false, signo = false } = {}) =>
  esCifra(x) ? `${formatoNumero(x, entero ? 0 : 2, signo)} €` : NADA;

/** +12,3 % */
export const formatoPct = (x: Cifra) => (esCifra(x) ? `${formatoNumero(x, 1, true)} %` : NADA);

export const numeroAsiento = (x: string | number | null | undefined) => String(x ?? '').trim() || null;
