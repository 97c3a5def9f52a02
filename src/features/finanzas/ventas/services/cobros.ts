import { type CuerpoMovimiento, financeDelete, financePost } from '@/features/finanzas/base';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

import { Venta } from './registros';

const Cobrada = read.objectOrEmpty({ documento: read.orNull(Venta) });

export const registrarCobroVenta = (id: number, cuerpo: CuerpoMovimiento) =>
  financePost(Cobrada, path`/ventas/${id}/cobros`, cuerpo);

/** Gives the sale as it stands now, when the platform sends it. */
export const anularCobroVenta = (id: number, cobroId: number) =>
  financeDelete(read.orNull(Venta), path`/ventas/${id}/cobros/${cobroId}`);
