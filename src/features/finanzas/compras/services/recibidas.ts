/*
 * Wraps the endpoints of received invoices: listing, reading, changing, booking, moving,
 * discarding, reopening and paying them, and creating one by hand. Calls that answer with an
 * invoice read it through `Recibida`, so a list row and a single invoice share one type.
 */
import * as v from 'valibot';

import { financeGet, financePatch, financePost } from '@/features/finanzas/base';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

import { Recibida } from './registros';

export interface FiltroRecibidas {
  estado?: 'propuesta' | 'validada' | 'descartada' | 'todas';
  desde?: string;
  hasta?: string;
  /** Supplier, number or NIF. */
  q?: string;
  tercero?: number;
  pendiente_pago?: boolean;
  limit?: number;
  offset?: number;
}

const ListaRecibidas = v.object({
  items: read.rows(Recibida),
  /** This and `grupos` count all that match, loaded or not. */
  total: read.numberOr(0),
  grupos: read.rowsOrNone(v.object({ mes: read.text, n: read.numberOrNull })),
});
export type ListaRecibidas = v.InferOutput<typeof ListaRecibidas>;

/**
 * Empty text and an offset of 0 go out as null, while `limit` falls back to 30 only when it is
 * null or undefined. `pendiente_pago: false` sends the same as leaving it out, so it does not ask
 * for the paid ones.
 */
export const listarRecibidas = (filtro: FiltroRecibidas = {}) =>
  financeGet(ListaRecibidas, '/recibidas', {
    estado: filtro.estado,
    desde: filtro.desde || null,
    hasta: filtro.hasta || null,
    q: filtro.q || null,
    tercero: filtro.tercero,
    pendiente_pago: filtro.pendiente_pago ? 1 : null,
    limit: filtro.limit ?? 30,
    offset: filtro.offset || null,
  });

export const getRecibida = (id: number) => financeGet(Recibida, path`/recibidas/${id}`);

export const patchRecibida = (id: number, cambios: object) =>
  financePatch(Recibida, path`/recibidas/${id}`, cambios);

export const contabilizarRecibida = (id: number, empresa: string | null) =>
  financePost(Recibida, path`/recibidas/${id}/contabilizar`, { empresa });

/**
 * An empty reason counts as none: the key is left out of the body.
 */
const conMotivo = (motivo?: string) => (motivo ? { motivo } : {});

export const reabrirRecibida = (id: number, motivo?: string) =>
  financePost(Recibida, path`/recibidas/${id}/reabrir`, conMotivo(motivo));

/**
 * No schema is given, so callers get nothing back and must read the invoice again to see its new
 * state.
 */
export async function moverRecibida(id: number, destino: string) {
  await financePost(path`/recibidas/${id}/mover`, { destino });
}

export async function descartarRecibida(id: number, motivo?: string) {
  await financePost(path`/recibidas/${id}/descartar`, conMotivo(motivo));
}

const Pagada = read.objectOrEmpty({ documento: read.orNull(Recibida) });

export const pagarRecibida = (id: number, pago: object) =>
  financePost(Pagada, path`/recibidas/${id}/pagos`, pago);

export const crearCompraManual = (cuerpo: object) =>
  financePost(v.object({ id: read.id }), '/recibidas/manual', cuerpo);
