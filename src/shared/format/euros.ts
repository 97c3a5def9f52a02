/** The amounts of the accounting area as texts. What is no number reads "—". */
import { esCifra } from './importes';
import { numero } from './numero';

type Cifra = number | null | undefined;

const NADA = '—';

/** −1.234,50 €, with a true minus sign: for documents. */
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

/** -1.234,50 €, with a hyphen: for panels and banks. */
export const formatoEuro = (x: Cifra, { entero = false, signo = false } = {}) =>
  esCifra(x) ? `${formatoNumero(x, entero ? 0 : 2, signo)} €` : NADA;

/** +12,3 % */
export const formatoPct = (x: Cifra) => (esCifra(x) ? `${formatoNumero(x, 1, true)} %` : NADA);

export const numeroAsiento = (x: string | number | null | undefined) => String(x ?? '').trim() || null;
