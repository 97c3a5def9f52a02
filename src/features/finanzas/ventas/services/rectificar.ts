/*
 * Asks what the platform proposes for correcting a sale, and then sends the correction to the same
 * path. The proposal reuses the line schema of the sales that are read, while the request uses the
 * narrower line of an issue.
 */
import * as v from 'valibot';

import { financeGet, financePost } from '@/features/finanzas/base';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

import type { LineaEnviada } from './emision';
import { LineaVenta, Venta } from './registros';

const PreviaRectificar = v.object({
  serie: read.textOrNull,
  siguiente_numero_previsto: read.textOrNull,
  lineas_negativas: read.list(LineaVenta),
  motivo_no_rectificable: read.textOrNull,
});
export type PreviaRectificar = v.InferOutput<typeof PreviaRectificar>;

export const getPreviaRectificar = (id: number) =>
  financeGet(PreviaRectificar, path`/ventas/${id}/rectificar`);

export interface CuerpoRectificativa {
  motivo: string;
  /** Without them the platform corrects the whole invoice. */
  lineas?: LineaEnviada[];
  /**
   * Its presence is what asks for the refund, so it is left out altogether when there is none.
   */
  devolver_cobro?: { fecha: string; banco_cuenta_id: number };
}

export const rectificarVenta = (id: number, cuerpo: CuerpoRectificativa) =>
  financePost(Venta, path`/ventas/${id}/rectificar`, cuerpo);
