import { num, redondear2 } from '@/shared/format/importes';

import type { LineaVenta as LineaLeida } from '../services/registros';
import { type LineaVenta, lineaVentaVacia } from './lineaVenta';

export const MOTIVO_MIN = 5;

export const validarMotivo = (motivo: string) =>
  motivo.trim().length < MOTIVO_MIN ? `El motivo necesita al menos ${MOTIVO_MIN} caracteres` : null;

/**
 * The lines that a correction starts from: the platform's proposal, else the invoice's own with the sign changed. A
 * discount is folded into the price, which is rounded: the base that was invoiced goes along.
 */
export function lineasRectificativa(negativas: LineaLeida[], originales: LineaLeida[]): LineaVenta[] {
  const fuente =
    negativas.length > 0 ? negativas : originales.map((linea) => ({ ...linea, base: -num(linea.base) }));
  return fuente.map((linea) => {
    const cantidad = Math.abs(num(linea.cantidad)) || 1;
    const base = num(linea.base);
    const precio = redondear2(base / cantidad);
    return {
      ...lineaVentaVacia(linea.exenta ? 0 : (linea.iva_pct ?? 0)),
      concepto: linea.concepto ?? '',
      cantidad,
      precio,
      facturado: { cantidad, precio, base },
      exenta: linea.exenta,
      categoria: linea.categoria ?? null,
    };
  });
}
