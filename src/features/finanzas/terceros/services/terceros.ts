/*
 * Reads third parties and sends corrections to them through the finance client. Every request
 * passes a valibot schema along with its path, so the types used by the screens are inferred from
 * the same schemas that parse the answers. The list row and the full card share one set of base
 * fields; the card adds contact data and a summary with one block of figures for each role.
 * Defaults are settled in the schemas, so what uses the result has fewer gaps to handle.
 */
import * as v from 'valibot';

import { financeGet, financePatch } from '@/features/finanzas/base';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';
import { paramsPeriodo, type Periodo } from '@/shared/format/periodos';

const ROLES = ['cliente', 'proveedor'] as const;
export type Rol = (typeof ROLES)[number];

/**
 * Roles come out once each, in the order first seen: cliente, proveedor, cliente becomes cliente,
 * proveedor.
 */
const rolesDe = v.pipe(
  read.rowsOrNone(v.picklist(ROLES)),
  v.transform((roles) => [...new Set(roles)]),
);

const deFila = { id: read.id, nombre: read.textOr('Sin nombre'), nif: read.textOrNull, roles: rolesDe };

const FilaTercero = v.object(deFila);
export type FilaTercero = v.InferOutput<typeof FilaTercero>;

const importe = read.numberOr(0);

/**
 * Both settled amounts are read, then only the one named by the argument is kept, under a name
 * common to both roles. With 'cobrado', an answer of cobrado 60 and pagado 0 gives
 * cobrado_o_pagado 60.
 */
const bloque = (saldado: 'cobrado' | 'pagado') =>
  read.orNull(
    v.pipe(
      v.object({
        facturado: importe,
        cobrado: importe,
        pagado: importe,
        pendiente: importe,
        // A month without an amount is one of 0; one whose amount is no number is left out.
        meses: read.rowsOrNone(v.object({ mes: v.string(), importe: v.nullish(read.number, 0) })),
      }),
      v.transform(({ facturado, pendiente, meses, ...resto }) => ({
        facturado,
        cobrado_o_pagado: resto[saldado],
        pendiente,
        meses,
      })),
    ),
  );

const Tercero = v.object({
  ...deFila,
  tipo: read.orNull(v.picklist(['juridica', 'fisica'])),
  email: read.textOrNull,
  telefono: read.textOrNull,
  direccion: read.textOrNull,
  iban: read.textOrNull,
  cuentas: read.rowsOrNone(v.object({ cuenta_codigo: read.text })),
  resumen: read.objectOrEmpty({
    desde: read.textOrNull,
    hasta: read.textOrNull,
    como_cliente: bloque('cobrado'),
    como_proveedor: bloque('pagado'),
  }),
});
export type Tercero = v.InferOutput<typeof Tercero>;
export type CifrasRol = NonNullable<Tercero['resumen']['como_cliente']>;

/**
 * A missing total falls back to the number of rows received; a total of 0 is kept, as only null is
 * replaced.
 */
const ListaTerceros = v.pipe(
  v.object({ items: read.rows(FilaTercero), total: read.numberOrNull }),
  v.transform(({ items, total }) => ({ items, total: total ?? items.length })),
);

export interface FiltrosTerceros {
  q?: string;
  rol: Rol | 'todos';
  limit: number;
}

export const listarTerceros = ({ q, rol, limit }: FiltrosTerceros) =>
  financeGet(ListaTerceros, '/terceros', {
    q: q || undefined,
    rol: rol === 'todos' ? undefined : rol,
    limit,
  });

export const getTercero = (id: number, periodo: Periodo, anio: number) =>
  financeGet(Tercero, path`/terceros/${id}`, paramsPeriodo(periodo, anio));

export type CampoTercero = 'nombre' | 'nif' | 'email' | 'telefono' | 'direccion' | 'iban';

/** An empty text clears a field. */
export type CuerpoCorreccion = { actualizar_documentos: boolean } & Partial<Record<CampoTercero, string>>;

/** The card is fetched again anyway: a correction that was made never fails for want of a field. */
const ResultadoCorreccion = read.objectOrEmpty({
  nombre: read.textOrNull,
  documentos_actualizados: read.numberOr(0),
  /** Invoices of a closed period, which keep the former name. */
  documentos_saltados: read.numberOr(0),
});
export type ResultadoCorreccion = v.InferOutput<typeof ResultadoCorreccion>;

export const corregirTercero = (id: number, cuerpo: CuerpoCorreccion) =>
  financePatch(ResultadoCorreccion, path`/terceros/${id}`, cuerpo);
