/*
 * Adds up the lines of a sale: each gets its rounded base and VAT, the sums of these give the
 * totals, and the same rounded figures are grouped by rate for the breakdown, so both start from
 * the same cents. The issuer only affects the withholding.
 */
import type { Emisora } from '@/features/finanzas/base';
import { cuotaDe, redondear2 } from '@/shared/format/importes';

import { baseLinea, cuotaLinea, ivaEfectivo, type LineaVenta } from './lineaVenta';

interface GrupoIva {
  iva_pct: number;
  exenta: boolean;
  base: number;
  cuota: number;
}

export type TotalesVenta = ReturnType<typeof totalesVenta>;

/**
 * Rounded again because cents added as floating point drift: 0.1 + 0.2 is not exactly 0.3.
 */
const sumar = (grupos: GrupoIva[], campo: 'base' | 'cuota') =>
  redondear2(grupos.reduce((suma, grupo) => suma + grupo[campo], 0));

/** A line at 0 % and an exempt one are different things to the tax office. */
function agrupar(lineas: GrupoIva[]): GrupoIva[] {
  const grupos = new Map<string, GrupoIva[]>();
  for (const linea of lineas) {
    // "0 false" and "0 true" keep the two apart.
    const clave = `${linea.iva_pct} ${linea.exenta}`;
    grupos.set(clave, [...(grupos.get(clave) ?? []), linea]);
  }
  // A group exists only once it has a line, so its first one is there to lend rate and exemption.
  return [...grupos.values()]
    .map((grupo) => ({ ...grupo[0]!, base: sumar(grupo, 'base'), cuota: sumar(grupo, 'cuota') }))
    .sort((a, b) => b.iva_pct - a.iva_pct || Number(a.exenta) - Number(b.exenta));
}

/** VAT is rounded on each line; the withholding once, on the whole base, unlike a purchase's. */
export function totalesVenta(lineas: LineaVenta[], emisora?: Emisora | null) {
  const porLinea = lineas.map((linea) => {
    const base = baseLinea(linea);
    // An exempt line gives 0 whatever rate it kept, so exempt lines end in one group.
    const iva_pct = ivaEfectivo(linea);
    return { iva_pct, exenta: linea.exenta, base, cuota: cuotaLinea(base, iva_pct, linea.exenta) };
  });
  const base = sumar(porLinea, 'base');
  const iva = sumar(porLinea, 'cuota');
  const conRetencion = emisora?.tipo_fiscal === 'fisica';
  const irpf_pct = conRetencion ? emisora.irpf_pct : null;
  // A natural person without a rate withholds 0, though `conRetencion` stays true. On a correction
  // the sign follows the base: -100 at 15 % gives -15, and the total is -100 - 21 + 15 = -106.
  const retencion = irpf_pct === null ? 0 : cuotaDe(base, irpf_pct);
  const total = redondear2(base + iva - retencion);
  return { base, iva, conRetencion, retencion, irpf_pct, total, desglose: agrupar(porLinea) };
}
