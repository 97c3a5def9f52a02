/** The sums of the accounting area. Amounts are euros, as the platform sends them. */

/**
 * To the cent, a half going up. It is the half of the decimal amount, whatever its size: 1.005 and 4.515 are stored a
 * hair below theirs, and fifteen digits bring them back. Adding 0 turns a -0 into 0.
 */
export const redondear2 = (x: number) => Math.round(Number((x * 100).toPrecision(15))) / 100 + 0;

export const esCifra = (value: unknown): value is number => Number.isFinite(value);

export const num = (value: unknown) => (esCifra(value) ? value : 0);

/** The VAT or the withholding of a base. That of a negative one mirrors it, so that a credit note undoes its invoice. */
export const cuotaDe = (base: number, pct: number) =>
  Math.sign(base) * redondear2((Math.abs(base) * pct) / 100) + 0;

/** Whether it is more than the dust of a rounding. */
export const hayImporte = (value: number | null | undefined) => Math.abs(num(value)) > 0.004;

export const TOLERANCIA_CUADRE = 0.005;

/** The rate of VAT that a new line begins with. */
export const IVA_DEFECTO = 21;

interface Linea {
  base?: number | null;
  iva_pct?: number | null;
  retencion_pct?: number | null;
}

/** VAT and withholding are rounded on each line; the bases are summed first. */
export function resumenLineas(lineas: readonly Linea[]) {
  const suma = (de: (linea: Linea) => number) => redondear2(lineas.reduce((sum, una) => sum + de(una), 0));
  const base = suma((linea) => num(linea.base));
  const iva = suma((linea) => cuotaDe(num(linea.base), num(linea.iva_pct)));
  const retencion = suma((linea) => cuotaDe(num(linea.base), num(linea.retencion_pct)));
  return { base, iva, retencion, total: redondear2(base + iva - retencion) };
}

/** With nothing to compare with, it adds up. */
export function comprobarCuadre(total: number, esperado?: number | null, tolerancia = TOLERANCIA_CUADRE) {
  const diferencia = esCifra(esperado) ? redondear2(total - esperado) : 0;
  return { cuadra: !esCifra(esperado) || Math.abs(diferencia) < tolerancia, diferencia };
}

export function cuadreDeLineas(lineas: readonly Linea[], esperado?: number | null) {
  const resumen = resumenLineas(lineas);
  return { ...resumen, ...comprobarCuadre(resumen.total, esperado) };
}

/** What somebody typed. With a comma in it, points are thousands; without one, the point is the decimal mark. */
export function parseImporte(texto: string): number | null {
  const conPunto = texto.includes(',') ? texto.replace(/\./g, '').replace(',', '.') : texto;
  const limpio = conPunto.replace(/\s/g, '').replace('−', '-');
  const valor = /^[-+]?(\d+\.?\d*|\.\d+)$/.test(limpio) ? Number(limpio) : null;
  return esCifra(valor) ? valor : null;
}
