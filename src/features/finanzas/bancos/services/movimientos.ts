/*
 * Requests for bank movements: list them, read one, pair it with invoices or journal lines, and
 * undo either. The calls that change something parse their answer as a whole movement, so the
 * caller has its new state without asking again. They all go through the finance client, which
 * adds the company and fails when none is in use.
 */
import * as v from 'valibot';

import { financeDelete, financeGet, financePost } from '@/features/finanzas/base';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

import { type DocumentoCasado, FilaMovimiento, MovimientoBanco } from './registros';

export interface FiltrosMovimientos {
  estado?: 'pendientes' | 'conciliados' | 'todos';
  sentido?: 'entradas' | 'salidas' | 'todos';
  desde?: string | null;
  hasta?: string | null;
  q?: string;
  limit?: number;
  offset?: number;
}

export interface CuerpoCasar {
  items: { tipo: DocumentoCasado['tipo']; id: number; importe: number }[];
  forzar_diferencia?: { motivo: string };
}

/**
 * Without a total in the answer, the number of rows received takes its place, so `total` is a
 * number from here on.
 */
const ListaMovimientos = v.pipe(
  v.object({ items: read.rows(FilaMovimiento), total: read.numberOrNull }),
  v.transform(({ items, total }) => ({ items, total: total ?? items.length })),
);

export const listarMovimientos = (cuentaId: number, filtros: FiltrosMovimientos) =>
  financeGet(ListaMovimientos, path`/bancos/${cuentaId}/movimientos`, {
    estado: filtros.estado === 'todos' ? undefined : filtros.estado,
    sentido: filtros.sentido === 'todos' ? undefined : filtros.sentido,
    desde: filtros.desde || undefined,
    hasta: filtros.hasta || undefined,
    q: filtros.q || undefined,
    limit: filtros.limit ?? 30,
    offset: filtros.offset || undefined,
  });

export const getMovimiento = (id: number) => financeGet(MovimientoBanco, path`/bancos/movimientos/${id}`);

export const casarMovimiento = (id: number, cuerpo: CuerpoCasar) =>
  financePost(MovimientoBanco, path`/bancos/movimientos/${id}/casar`, cuerpo);

/**
 * Lines go by id alone, without amounts, because a journal line can only be confirmed when it
 * squares with the movement.
 */
export const conciliarMovimiento = (id: number, apunteIds: number[]) =>
  financePost(MovimientoBanco, path`/bancos/movimientos/${id}/conciliar`, { apunte_ids: apunteIds });

export const descasarCasacion = (casacionId: number) =>
  financeDelete(MovimientoBanco, path`/bancos/casaciones/${casacionId}`);

/** A reconciliation has no id of its own: it goes by its movement's. */
export const desconciliarMovimiento = (id: number) =>
  financeDelete(MovimientoBanco, path`/bancos/conciliaciones/${id}`);
