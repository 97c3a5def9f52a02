import type { Recibo } from '../services/recibos';

/** The tiles above the list. The total is of all receipts, the voided ones too. */
export const resumenDe = (recibos: Pick<Recibo, 'estado' | 'importe'>[]) => ({
  recibos: recibos.length,
  total: recibos.reduce((suma, { importe }) => suma + (importe ?? 0), 0),
  firmados: recibos.filter(({ estado }) => estado === 'firmado').length,
  pendientes: recibos.filter(({ estado }) => estado === 'pendiente').length,
});
