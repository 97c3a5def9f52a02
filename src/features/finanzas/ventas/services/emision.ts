/*
 * Issues sales, previews them and supplies the concepts and categories for their lines. Preview
 * and issue take the same `CuerpoEmision`, so a draft is made from exactly what would be issued.
 */
import * as v from 'valibot';

import {
  descargarFicheroFinancePost,
  exigirSociedad,
  financeGet,
  financePost,
} from '@/features/finanzas/base';
import * as read from '@/shared/api/read';

import { Venta } from './registros';

/** A discount travels only in `concepto` and `base`: `precio` is the price before it. */
export interface LineaEnviada {
  concepto: string;
  cantidad: number;
  precio: number;
  /**
   * Need not equal `cantidad` times `precio`: 2 units at 50 with 10 off travel as a `precio` of 50
   * and a `base` of 90.
   */
  base: number;
  iva_pct: number;
  exenta: boolean;
  categoria: string | null;
}

export interface CuerpoEmision {
  contacto_facturacion_id: number;
  fecha_emision: string;
  lineas: LineaEnviada[];
  banco_mov_id?: number;
}

export const emitirVenta = (cuerpo: CuerpoEmision) => financePost(Venta, '/ventas', cuerpo);

/**
 * Being `async`, it turns an exception from `exigirSociedad` into a rejected promise, which the
 * caller handles like a failed download.
 */
export const vistaPreviaVenta = async (cuerpo: CuerpoEmision) =>
  descargarFicheroFinancePost('/ventas/vista-previa', cuerpo, `${exigirSociedad()}-venta-borrador`);

const ConceptoVenta = v.object({
  concepto: v.pipe(v.string(), v.nonEmpty()),
  precio: read.orNull(v.number()),
  iva_pct: read.orNull(v.number()),
  exenta: read.onlyTrue,
  categoria: read.textOrNull,
  veces: read.numberOr(0),
});
export type ConceptoVenta = v.InferOutput<typeof ConceptoVenta>;

/**
 * An empty search becomes undefined below, so no blank `q` is asked for.
 */
const Conceptos = v.object({ items: read.rowsOrNone(ConceptoVenta) });

/** What was invoiced lately. */
export const buscarConceptos = async (q = '') =>
  (await financeGet(Conceptos, '/ventas/conceptos', { q: q || undefined })).items;

const CategoriaVenta = v.object({
  categoria: read.text,
  cuenta_codigo: read.textOrNull,
  cuenta_nombre: read.textOrNull,
});
export type CategoriaVenta = v.InferOutput<typeof CategoriaVenta>;

const Categorias = v.object({ items: read.rows(CategoriaVenta) });

export const getCategorias = async () => (await financeGet(Categorias, '/ventas/categorias')).items;
