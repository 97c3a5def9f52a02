/*
 * Fetches the start summary through financeGet, which gets the schema, the path and a query made
 * of empresa and the fields of paramsPeriodo. The exported type is derived from the same schema,
 * so the two cannot drift apart.
 */
import * as v from 'valibot';

import * as read from '@/shared/api/read';
import { esDia } from '@/shared/format/diasContables';
import { paramsPeriodo, type Periodo } from '@/shared/format/periodos';

import { financeGet } from '../cliente';

/**
 * A string has to pass esDia too, so text that is not a day fails the inner schema.
 */
const dia = read.orNull(
  v.pipe(
    v.string(),
    v.check((texto) => esDia(texto)),
  ),
);
const cuenta = read.numberOr(0);

const ResumenInicio = v.object({
  desde: dia,
  hasta: dia,
  kpi: read.objectOrEmpty({
    resultado: read.numberOrNull,
    variacion_pct: read.numberOrNull,
    ingresos: read.numberOrNull,
    gastos: read.numberOrNull,
  }),
  pendientes: read.orNull(
    v.object({
      por_revisar: cuenta,
      por_conciliar: cuenta,
      por_pagar: cuenta,
      cobros_vencidos: cuenta,
      correos_en_espera: cuenta,
    }),
  ),
  meses: read.rowsOrNone(v.object({ mes: read.text, ingresos: read.numberOr(0), gastos: read.numberOr(0) })),
});

/**
 * NonNullable takes away the null that pendientes may hold, so whoever has this type has already
 * dealt with missing counts.
 */
export type PendientesInicio = NonNullable<v.InferOutput<typeof ResumenInicio>['pendientes']>;

/** A repeated try names the company that it began with, whichever has been chosen since. */
export const getInicio = (empresa: string | null, periodo: Periodo, anio: number) =>
  financeGet(ResumenInicio, '/inicio', { empresa, ...paramsPeriodo(periodo, anio) });
