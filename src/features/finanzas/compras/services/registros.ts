/** How the platform's received invoices are read. Rows of a list lack much of what a single invoice has. */
import * as v from 'valibot';

import { PagoCobro } from '@/features/finanzas/base';
import * as read from '@/shared/api/read';

export const LineaRecibida = v.object({
  concepto: read.textOrNull,
  base: read.numberOrNull,
  iva_pct: read.numberOrNull,
  exenta: read.flag,
  retencion_pct: read.numberOr(0),
  /** Null stands for the account of the invoice's header. */
  cuenta_codigo: read.textOrNull,
});
export type LineaRecibida = v.InferOutput<typeof LineaRecibida>;

const AdjuntoRecibida = v.object({ file_id: read.text, nombre: read.textOrNull, tipo: read.textOrNull });
export type AdjuntoRecibida = v.InferOutput<typeof AdjuntoRecibida>;

/** A supplier of the books that resembles the one being entered. */
const ProveedorParecido = v.object({
  cuenta_codigo: read.text,
  nombre: read.textOr(''),
  nif: read.textOrNull,
});
export type ProveedorParecido = v.InferOutput<typeof ProveedorParecido>;

/** What the platform made of the document. */
const Propuesta = v.object({
  /** 0: it could not be read. */
  confianza: read.numberOrNull,
  cuenta_sugerida: read.textOrNull,
  proveedor_sugerido: read.textOrNull,
  proveedores_parecidos: read.rowsOrNone(ProveedorParecido),
});

const EmpresaSugerida = v.union([v.string(), v.object({ codigo: read.textOrNull, nombre: read.textOrNull })]);

/** A list may say no more than true. */
const PosibleDuplicada = v.union([
  v.object({ de_id: read.idOrNull }),
  v.pipe(
    v.literal(true),
    v.transform(() => ({ de_id: null })),
  ),
]);

export const Recibida = v.object({
  id: read.id,
  numero: read.textOrNull,
  /** "rectificativa" is a credit note. */
  tipo: read.textOr(''),
  /** "propuesta" waits in the inbox, "validada" is a purchase, or "descartada". */
  estado_revision: read.textOr(''),
  /** Of its payment. */
  estado: read.textOr(''),
  /** Of its ledger entry. */
  luz_contable: read.textOrNull,
  fecha: read.textOrNull,
  vencimiento: read.textOrNull,
  /** When its VAT is registered; null is the day of issue. */
  fecha_registro: read.textOrNull,
  base: read.numberOrNull,
  iva: read.numberOrNull,
  retencion: read.numberOrNull,
  total: read.numberOrNull,
  pendiente: read.numberOrNull,
  pagado: read.numberOr(0),
  contacto: read.orNull(v.object({ id: read.idOrNull, nombre: read.textOrNull, nif: read.textOrNull })),
  asiento_numero: read.textOrNull,
  // A save sends all lines back: one that was left out here would be deleted there.
  lineas: read.list(LineaRecibida),
  movimientos: read.rowsOrNone(PagoCobro),
  /** The first is the invoice's own document. */
  adjuntos: read.rowsOrNone(AdjuntoRecibida),
  notas: read.textOrNull,
  posible_duplicada: read.orNull(PosibleDuplicada),
  otra_sociedad: read.orNull(v.object({ empresa_sugerida: read.orNull(EmpresaSugerida) })),
  propuesta: read.orNull(Propuesta),
  /** Only in the answer to a change: whether the lines add up to the total. */
  cuadra: read.flagOrNull,
});
export type Recibida = v.InferOutput<typeof Recibida>;
