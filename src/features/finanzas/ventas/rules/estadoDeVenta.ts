import { estadoCobro } from '@/features/finanzas/base';
import { redondear2 } from '@/shared/format/importes';

import type { Venta } from '../services/registros';

/** The same in the list and in the detail. A total that did not come is not a total of 0, which counts as paid. */
export function estadoDeVenta({ total, cobrado, estado, fecha, vencimiento }: Venta, hoy: string) {
  const anulada = estado === 'anulada';
  if (total === null && !anulada) return 'pendiente';
  return estadoCobro({ total, cobrado, anulada, emision: fecha, vencimiento, hoy });
}

export const pendienteDeVenta = ({ pendiente, total, cobrado }: Venta) =>
  redondear2(pendiente ?? (total === null ? 0 : total - cobrado));
