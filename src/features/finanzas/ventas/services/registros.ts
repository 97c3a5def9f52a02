import * as v from 'valibot';

import { PagoCobro } from '@/features/finanzas/base';
import * as read from '@/shared/api/read';

/** A line as the platform gives it. */
export const LineaVenta = v.object({
  concepto: read.textOrNull,
  cantidad: read.numberOrNull,
  precio: read.numberOrNull,
  base: read.numberOrNull,
  iva_pct: read.numberOrNull,
  exenta: read.flag,
  retencion_pct: read.numberOrNull,
  cuenta_codigo: read.textOrNull,
  categoria: read.textOrNull,
});
export type LineaVenta = v.InferOutput<typeof LineaVenta>;

/** Another invoice, which the platform names by its id alone or with its number. */
const RefVenta = v.union([
  v.pipe(
    read.id,
    v.transform((id) => ({ id, numero: null as string | null })),
  ),
  v.object({ id: read.id, numero: read.textOrNull }),
]);
export type RefVenta = v.InferOutput<typeof RefVenta>;

/** An issued invoice, in euros; those of a corrective one are negative. A row of a list comes without the lists. */
export const Venta = v.object({
  id: read.id,
  numero: read.textOrNull,
  /** "factura" or "rectificativa". */
  tipo: read.textOr('factura'),
  /** Only "anulada" is believed: the rest is worked out from amounts and dates. */
  estado: read.textOrNull,
  fecha: read.textOrNull,
  vencimiento: read.textOrNull,
  base: read.numberOrNull,
  iva: read.numberOrNull,
  retencion: read.numberOr(0),
  total: read.numberOrNull,
  cobrado: read.numberOr(0),
  pendiente: read.numberOrNull,
  luz_contable: read.textOrNull,
  asiento_numero: read.textOrNull,
  contacto: read.orNull(v.object({ id: read.idOrNull, nombre: read.textOrNull, nif: read.textOrNull })),
  lineas: read.rowsOrNone(LineaVenta),
  movimientos: read.rowsOrNone(PagoCobro),
  rectifica_a: read.orNull(RefVenta),
  rectificada_por: read.rowsOrNone(RefVenta),
  puede_rectificar: read.flag,
  motivo_no_rectificable: read.textOrNull,
});
export type Venta = v.InferOutput<typeof Venta>;
