/**
 * Cleans, groups and checks IBANs. The other two functions start from normalizarIban, so they
 * accept spaces, hyphens, lower case and null alike. ibanValido goes from the cheap tests to the
 * costly one: shape, length, then remainder.
 */
type Texto = string | null | undefined;

// prettier-ignore
const LONGITUDES: Record<string, number | undefined> = {
  AD: 24, AT: 20, BE: 16, CH: 21, CZ: 24, DE: 22, DK: 18, EE: 20, ES: 24, FI: 18, FR: 27, GB: 22, GR: 27,
  IE: 22, IT: 27, LU: 20, MC: 27, NL: 18, NO: 15, PL: 28, PT: 25, RO: 24, SE: 24, SI: 19, SK: 24, SM: 27,
};

export const normalizarIban = (texto: Texto) => (texto ?? '').replace(/[\s-]/g, '').toUpperCase();

export const formatearIban = (texto: Texto) => normalizarIban(texto).replace(/.{4}(?=.)/g, '$& ');

/** Its shape, its country's length where that is known, and the check of ISO 13616 (MOD 97-10). */
export function ibanValido(texto: Texto): boolean {
  const iban = normalizarIban(texto);
  if (!/^[A-Z]{2}\d{2}[A-Z\d]{11,30}$/.test(iban)) return false;
  // A country that is not listed is compared with its own length, and so passes.
  if (iban.length !== (LONGITUDES[iban.slice(0, 2)] ?? iban.length)) return false;
  // The first four characters go to the end and letters become numbers from A = 10 to Z = 35, so
  // "ES91" ends the string as "142891".
  const cifras = (iban.slice(4) + iban.slice(0, 4)).replace(/[A-Z]/g, (letra) => String(parseInt(letra, 36)));
  // The remainder is carried digit by digit, since the whole number is too long for exact
  // arithmetic.
  return [...cifras].reduce((resto, cifra) => (resto * 10 + Number(cifra)) % 97, 0) === 1;
}
