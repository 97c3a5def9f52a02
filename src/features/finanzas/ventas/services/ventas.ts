/*
 * Reads sales from the finance API: a filtered and paged list, a summary with monthly figures, a
 * single sale and its PDF. Each JSON answer goes through a valibot schema handed to financeGet, so
 * callers receive values already brought to one shape. Month rows are normalised inside the
 * summary's schema rather than by its callers.
 */
import * as v from 'valibot';

import { descargarFicheroFinance, exigirSociedad, financeGet } from '@/features/finanzas/base';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

import { Venta } from './registros';

export interface FiltrosVentas {
  estado?: string;
  tipo?: string;
  desde?: string;
  hasta?: string;
  q?: string;
  /** The id of a client. */
  tercero?: number | null;
  limit?: number;
  offset?: number;
}

const ListaVentas = v.object({
  items: read.rows(Venta),
  /** Of all rows that match, not only of those sent. */
  total: read.numberOr(0),
  pendiente_cobro: read.numberOrNull,
  sin_emisora: read.onlyTrue,
});

/**
 * Both '' and 'todas' mean no filter and become undefined; any other text passes unchanged.
 */
const elegido = (valor?: string) => (valor && valor !== 'todas' ? valor : undefined);

/**
 * limit uses ??, so an explicit 0 is kept and only a missing value becomes 30. The || fields turn
 * '', 0 and null into undefined.
 */
export const listarVentas = (filtros: FiltrosVentas = {}) =>
  financeGet(ListaVentas, '/ventas', {
    estado: elegido(filtros.estado),
    tipo: elegido(filtros.tipo),
    desde: filtros.desde || undefined,
    hasta: filtros.hasta || undefined,
    q: filtros.q || undefined,
    tercero: filtros.tercero || undefined,
    limit: filtros.limit ?? 30,
    offset: filtros.offset || undefined,
  });

/** The platform has had three names for a month's income. */
const Mes = v.object({
  mes: v.pipe(v.string(), v.nonEmpty()),
  ingresos: read.numberOrNull,
  importe: read.numberOrNull,
  total: read.numberOrNull,
});

/**
 * The first name that holds a number wins: ingresos null, importe 120 and total 150 give 120. A 0
 * in ingresos also wins, because ?? skips only null and undefined.
 */
const normalizarMesesVentas = (meses: unknown) =>
  v.parse(read.rowsOrNone(Mes), meses).map(({ mes, ingresos, importe, total }) => ({
    mes,
    ingresos: ingresos ?? importe ?? total ?? 0,
    gastos: 0,
  }));

const ResumenVentas = v.object({
  ultimos_12_meses: read.numberOr(0),
  mes_actual: read.numberOr(0),
  pendiente_cobro: read.numberOrNull,
  meses: v.pipe(v.optional(v.unknown(), null), v.transform(normalizarMesesVentas)),
  sin_emisora: read.onlyTrue,
});

export const getResumenVentas = () => financeGet(ResumenVentas, '/ventas/resumen');

export const getVenta = (id: number) => financeGet(Venta, path`/ventas/${id}`);

/**
 * Company 'norte', id 7 and suffix 'copia' give 'norte-venta-7-copia'; an empty or null suffix
 * drops the last dash too.
 */
const nombrePdfVenta = (empresa: string, id: number, sufijo?: string | null) =>
  `${empresa}-venta-${id}${sufijo ? `-${sufijo}` : ''}`;

/**
 * Being async, it turns an error thrown by exigirSociedad into a rejected promise, and no download
 * starts.
 */
export const descargarPdfVenta = async (id: number, sufijo?: string | null) =>
  descargarFicheroFinance(path`/ventas/${id}/pdf`, nombrePdfVenta(exigirSociedad(), id, sufijo), {
    mensaje404: 'El PDF de esta factura no está disponible',
  });
