import { cuotaDe, IVA_DEFECTO, num, redondear2 } from '@/shared/format/importes';

import type { ConceptoVenta, LineaEnviada } from '../services/emision';

/** A line as the form holds it. The one that the platform returns is in `services/registros.ts`. */
export interface LineaVenta {
  /** Tells the lines of a form apart; never sent. */
  key: string;
  concepto: string;
  /** Null while the field is empty or does not read as a number. */
  cantidad: number | null;
  /** Of one unit, before the discount. */
  precio: number | null;
  descuento_pct: number | null;
  iva_pct: number;
  exenta: boolean;
  /** Null stands for the company's default income account. */
  categoria: string | null;
  /** Of a correction: the base that was invoiced. No price in cents may give it, once it holds a discount. */
  facturado?: { cantidad: number; precio: number; base: number };
}

export const IVAS_VENTA = [0, 4, 10, 21];

/** Counted with the discount that is written into the concept. */
export const MAX_CONCEPTO = 200;

let claves = 0;
const nuevaClaveLinea = () => `v${Date.now()}-${claves++}`;

export const lineaVentaVacia = (iva_pct = IVA_DEFECTO): LineaVenta => ({
  key: nuevaClaveLinea(),
  concepto: '',
  cantidad: 1,
  precio: null,
  descuento_pct: 0,
  iva_pct,
  exenta: false,
  categoria: null,
});

/** An empty line that is taxed and booked like the one above it. */
export const lineaSiguiente = (ultima: LineaVenta | undefined): LineaVenta => ({
  ...lineaVentaVacia(ultima?.iva_pct),
  exenta: ultima?.exenta ?? false,
  categoria: ultima?.categoria ?? null,
});

export function baseLinea({ cantidad, precio, descuento_pct, facturado }: LineaVenta): number {
  if (facturado && cantidad === facturado.cantidad && precio === facturado.precio) return facturado.base;
  const descuento = Math.min(100, Math.max(0, num(descuento_pct)));
  return redondear2(num(cantidad) * num(precio) * (1 - descuento / 100));
}

export const ivaEfectivo = (linea: LineaVenta) => (linea.exenta ? 0 : num(linea.iva_pct));

export const cuotaLinea = (base: number, pct: number, exenta = false) =>
  exenta ? 0 : cuotaDe(base, num(pct));

export function totalLineaVenta(linea: LineaVenta): number {
  const base = baseLinea(linea);
  return redondear2(base + cuotaLinea(base, ivaEfectivo(linea), linea.exenta));
}

const esIvaVenta = (pct: number) => IVAS_VENTA.includes(pct);

export function conceptoConDescuento(concepto: string, descuento: number | null): string {
  const pct = num(descuento);
  if (pct <= 0) return concepto.trim();
  return `${concepto.trim()} (dto ${String(redondear2(pct)).replace('.', ',')} %)`;
}

/** The first thing that keeps a line from being issued. */
export function errorLinea(linea: LineaVenta): string | null {
  const descuento = num(linea.descuento_pct);
  const base = baseLinea(linea);
  if (!linea.concepto.trim()) return 'Falta el concepto';
  if (conceptoConDescuento(linea.concepto, descuento).length > MAX_CONCEPTO)
    return `El concepto supera ${MAX_CONCEPTO} caracteres`;
  if (num(linea.cantidad) === 0) return 'Falta la cantidad';
  if (!Number.isFinite(linea.precio)) return 'Falta el precio';
  if (descuento < 0 || descuento > 100) return 'El descuento va de 0 a 100';
  if (!esIvaVenta(ivaEfectivo(linea))) return 'Elige el tipo de IVA';
  if (base === 0) return 'La base no puede ser cero';
  if (base < 0) return 'La base no puede ser negativa';
  return null;
}

/** The platform knows no discount: it travels in the concept and in `base`, while `precio` stays the full one. */
export const lineaParaEnviar = (linea: LineaVenta): LineaEnviada => ({
  concepto: conceptoConDescuento(linea.concepto, linea.descuento_pct),
  cantidad: linea.cantidad ?? 1,
  precio: redondear2(num(linea.precio)),
  base: baseLinea(linea),
  iva_pct: ivaEfectivo(linea),
  exenta: linea.exenta,
  categoria: linea.categoria?.trim() || null,
});

/** Fills a line from one that was invoiced before. Quantity and discount stay, as does what the old one lacks. */
export const aplicarReciente = (linea: LineaVenta, reciente: ConceptoVenta): LineaVenta => ({
  ...linea,
  concepto: reciente.concepto,
  precio: reciente.precio ?? linea.precio,
  iva_pct: reciente.exenta ? 0 : (reciente.iva_pct ?? linea.iva_pct),
  exenta: reciente.exenta,
  categoria: reciente.categoria ?? linea.categoria,
});
