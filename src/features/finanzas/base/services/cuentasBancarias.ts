import * as v from 'valibot';

import * as read from '@/shared/api/read';

import { financeGet } from '../cliente';

const CuentaBancaria = v.object({
  id: read.id,
  nombre: read.textOr(''),
  iban_mascarado: read.textOrNull,
  /** Of the ledger account that mirrors it. */
  cuenta_codigo: read.textOrNull,
  /** After the last statement line that was loaded, which is of `fecha_saldo_banco`. */
  saldo_banco: read.numberOrNull,
  fecha_saldo_banco: read.textOrNull,
  saldo_contable: read.numberOrNull,
  movimientos_pendientes: read.numberOr(0),
});
export type CuentaBancaria = v.InferOutput<typeof CuentaBancaria>;

const RespuestaBancos = v.object({
  items: read.rows(CuentaBancaria),
  total_pendientes: read.numberOr(0),
  extractos_atrasados: read.rowsOrNone(v.object({ cuenta_id: read.id, dias: read.number })),
  /** The administrator's current account in the ledger: purchases can be paid through it too. */
  cuenta_administrador: read.orNull(v.object({ codigo: read.textOr(''), nombre: read.textOr('') })),
});

export const getCuentasBancarias = () => financeGet(RespuestaBancos, '/bancos');
