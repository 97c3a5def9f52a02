/*
 * Reads the purchase summary. A month takes the first of `gastos`, `importe` and `total` that is
 * not null, so `importe: '12.5'` gives 12.5 spent; `ingresos` is fixed at 0.
 */
import * as v from 'valibot';

import { financeGet } from '@/features/finanzas/base';
import * as read from '@/shared/api/read';

/** The platform has called a month's amount by three names. */
const Mes = v.pipe(
  v.looseObject({ mes: v.string() }),
  v.transform(({ mes, gastos, importe, total }) => ({
    mes,
    ingresos: 0,
    gastos: v.parse(read.numberOr(0), gastos ?? importe ?? total),
  })),
);

const ResumenCompras = v.object({
  ultimos_12_meses: read.numberOr(0),
  mes_actual: read.numberOr(0),
  pendiente_pago: read.numberOr(0),
  meses: read.rowsOrNone(Mes),
});
export type ResumenCompras = v.InferOutput<typeof ResumenCompras>;

export const getResumenCompras = () => financeGet(ResumenCompras, '/recibidas/resumen');
