/*
 * Schemas that check what the platform answers about bank movements, and the types inferred from
 * them. Small records are nested into larger ones. Both exported schemas end in a transform that
 * fills in a missing remainder, so code that uses them always finds a number there.
 */
import * as v from 'valibot';

import * as read from '@/shared/api/read';

/**
 * Shared by pairings and proposals. Whichever form the contact arrives in, it leaves as a bare
 * name or null.
 */
const Documento = v.object({
  tipo: read.or(v.picklist(['emitida', 'recibida']), 'recibida'),
  id: read.id,
  numero: read.textOrNull,
  total: read.numberOrNull,
  /** The client's or supplier's name: the platform sends it bare or inside a record. */
  contacto: read.orNull(
    v.union([
      v.pipe(v.string(), v.nonEmpty()),
      v.pipe(
        v.object({ nombre: read.textOrNull }),
        v.transform(({ nombre }) => nombre),
      ),
    ]),
  ),
});
export type DocumentoCasado = v.InferOutput<typeof Documento>;

const Casacion = v.object({ id: read.id, importe: read.numberOr(0), documento: Documento });
export type Casacion = v.InferOutput<typeof Casacion>;

const motivos = read.rowsOrNone(read.text);

/**
 * The pending amount has no default, unlike that of a pairing: a 0 in its place would be weighed
 * as a real amount once the invoice is chosen.
 */
const PropuestaFactura = v.object({ documento: Documento, importe_pendiente: read.number, motivos });
export type PropuestaFactura = v.InferOutput<typeof PropuestaFactura>;

const PropuestaApunte = v.object({
  apunte_id: read.id,
  concepto: read.textOrNull,
  asiento_numero: read.textOrNull,
  fecha: read.textOr(''),
  cuenta_codigo: read.textOrNull,
  importe: read.number,
  motivos,
});
export type PropuestaApunte = v.InferOutput<typeof PropuestaApunte>;

/** Ranked by the platform, best first. */
const PropuestaConciliar = read.objectOrEmpty({
  facturas: read.rowsOrNone(PropuestaFactura),
  apuntes: read.rowsOrNone(PropuestaApunte),
});

/**
 * A plain object of fields and not a schema, so that it can be spread into both the row and the
 * detail.
 */
const lineaDeExtracto = {
  id: read.id,
  fecha: read.textOr(''),
  concepto: read.textOrNull,
  /** Below 0 a charge. */
  importe: read.numberOr(0),
  saldo_posterior: read.numberOrNull,
};

/**
 * With no remainder given, the whole amount is pending, sign included: -100 with null gives -100.
 * A remainder of 0 is kept, as `??` replaces only null or undefined.
 */
export const FilaMovimiento = v.pipe(
  v.object({ ...lineaDeExtracto, pct: read.numberOr(0), restante: read.numberOrNull }),
  v.transform((fila) => ({ ...fila, restante: fila.restante ?? fila.importe })),
);
export type FilaMovimiento = v.InferOutput<typeof FilaMovimiento>;

const Detalle = v.object({
  ...lineaDeExtracto,
  cuenta_id: read.numberOr(0),
  cuenta: read.orNull(v.object({ nombre: read.text, iban_mascarado: read.textOrNull })),
  conciliado: read.objectOrEmpty({
    restante: read.numberOrNull,
    importe_conciliado: read.numberOrNull,
    pct: read.numberOr(0),
  }),
  casaciones: read.rows(Casacion),
  conciliacion_apuntes: read.objectOrEmpty({
    apunte_id: read.idOrNull,
    grupo_id: read.textOrNull,
    asiento_numero: read.textOrNull,
  }),
  propuestas: PropuestaConciliar,
});

/** Of a movement that does not say what is left, nothing is settled yet. */
function normalizarMovimiento(detalle: v.InferOutput<typeof Detalle>) {
  const { importe, conciliado } = detalle;
  const restante = conciliado.restante ?? importe;
  // Signs are dropped before subtracting: -100 with -60 left gives 40 reconciled. If neither
  // figure came, the remainder is the whole amount and this gives 0. `pct` is passed on as
  // received, not worked out from these.
  const importe_conciliado = conciliado.importe_conciliado ?? Math.abs(importe) - Math.abs(restante);
  return { ...detalle, conciliado: { restante, importe_conciliado, pct: conciliado.pct } };
}

export const MovimientoBanco = v.pipe(Detalle, v.transform(normalizarMovimiento));
export type MovimientoBanco = v.InferOutput<typeof MovimientoBanco>;
