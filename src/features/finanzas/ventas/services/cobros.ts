import { financeDelete, financePost } from '@/features/finanzas/base';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

import { Venta } from './registros';

export interface CuerpoCobro {
  /** Left out when all that is pending is collected. */
  importe?: number;
  fecha: string;
  banco_cuenta_id?: number;
}

const Cobrada = read.objectOrEmpty({ documento: read.orNull(Venta) });

export const registrarCobroVenta = (id: number, cuerpo: CuerpoCobro) =>
  financePost(Cobrada, path`/ventas/${id}/cobros`, cuerpo);

/** Gives the sale as it stands now, when the platform sends it. */
export const anularCobroVenta = (id: number, cobroId: number) =>
  financeDelete(read.orNull(Venta), path`/ventas/${id}/cobros/${cobroId}`);
