import { estadoCobro } from '@/features/finanzas/base';
import { euros } from '@/shared/format/dinero';
import { hayImporte, redondear2 } from '@/shared/format/importes';
import { juntar } from '@/shared/format/texto';

import type { Recibida } from '../services/registros';

type Compra = Pick<Recibida, 'estado' | 'fecha' | 'vencimiento' | 'total' | 'pendiente'>;

/** Worked out here, since a purchase falls due while its record lies in the cache. */
export function estadoDeCompra(
  { estado, fecha, vencimiento, total, pendiente }: Compra,
  hoy: string,
): string {
  if (total === null || !fecha) return estado;
  const cobrado = total - (pendiente ?? total);
  return estadoCobro({ total, cobrado, anulada: estado === 'anulada', emision: fecha, vencimiento, hoy });
}

export function importesDeCompra(compra: Pick<Recibida, 'total' | 'pendiente' | 'pagado'>) {
  const total = compra.total ?? 0;
  const pendiente = redondear2(compra.pendiente ?? total - compra.pagado);
  return { pendiente, pagado: redondear2(total - pendiente) };
}

/** The header's line on what is still owed, if anything is. */
export function textoPendiente(estado: string, { pendiente, pagado }: ReturnType<typeof importesDeCompra>) {
  if (!['parcial', 'vencida', 'pendiente'].includes(estado) || !hayImporte(pendiente)) return null;
  return juntar(' · ', `Pendiente de pago: ${euros(pendiente)}`, pagado > 0 && `pagado ${euros(pagado)}`);
}
