import { apunteDe, restanteDe } from './casaciones';
import { sumar } from './importes';
import type { CuentaBancaria, Movimiento, Sociedad } from './modelo';

/** An account's statement, oldest line first. */
export const extractoDe = ({ movimientos }: Sociedad, cuenta: CuentaBancaria) =>
  movimientos
    .filter(({ cuentaId }) => cuentaId === cuenta.id)
    .sort((a, b) => a.fecha.localeCompare(b.fecha) || a.id - b.id);

/** The bank's balance after a line of the statement; after the last when none is named. */
export function saldoBanco(sociedad: Sociedad, cuenta: CuentaBancaria, tras?: Movimiento) {
  const extracto = extractoDe(sociedad, cuenta);
  const lineas = tras ? extracto.slice(0, extracto.indexOf(tras) + 1) : extracto;
  return cuenta.saldoInicial + sumar(lineas, ({ importe }) => importe);
}

/** The book balance: the account's journal lines, and what has been matched of its movements. */
export function saldoContable(sociedad: Sociedad, cuenta: CuentaBancaria) {
  const apuntes = sociedad.apuntes.filter(({ cuentaId }) => cuentaId === cuenta.id);
  const casado = sumar(extractoDe(sociedad, cuenta), (uno) =>
    apunteDe(sociedad, uno) ? 0 : uno.importe - Math.sign(uno.importe) * restanteDe(sociedad, uno),
  );
  return cuenta.saldoInicial + sumar(apuntes, ({ importe }) => importe) + casado;
}

export const ibanMascarado = ({ iban }: CuentaBancaria) => `${iban.slice(0, 4)} •••• ${iban.slice(-4)}`;
