import { euros } from '@/shared/format/dinero';
import { parseImporte, redondear2 } from '@/shared/format/importes';

/** The id of a bank account, or the administrator's current account. */
export type CuentaElegida = number | 'administrador';

export const cuerpoCuenta = (cuenta: CuentaElegida) =>
  cuenta === 'administrador' ? { cuenta } : { banco_cuenta_id: cuenta };

/** Registers a payment or a collection. Without `importe` the platform takes all that is pending. */
export interface CuerpoMovimiento {
  importe?: number;
  fecha: string;
  banco_cuenta_id?: number;
  cuenta?: 'administrador';
}

/** A credit note is settled by its absolute amount. */
export const pendienteAbsoluto = (pendiente: number) => redondear2(Math.abs(pendiente));

type Validacion = { ok: true; importe: number } | { ok: false; motivo: string };

const no = (motivo: string): Validacion => ({ ok: false, motivo });

export function validarMovimiento(
  texto: string,
  pendiente: number,
  cuenta: CuentaElegida | null,
): Validacion {
  const escrito = parseImporte(texto);
  if (escrito === null) return no('Escribe el importe');
  if (escrito <= 0) return no('El importe debe ser mayor que cero');
  const importe = redondear2(escrito);
  const tope = pendienteAbsoluto(pendiente);
  if (importe > tope + 0.004) return no(`No puede superar lo pendiente (${euros(tope)})`);
  return cuenta === null ? no('Elige la cuenta') : { ok: true, importe };
}

/** The choice as the accounts on offer leave it: one that is gone is dropped, and where there is no choice it is made. */
export function cuentaVigente(
  elegida: CuentaElegida | null,
  cuentas: { id: number }[],
  conAdministrador: boolean,
): CuentaElegida | null {
  const sigue = elegida === 'administrador' ? conAdministrador : cuentas.some(({ id }) => id === elegida);
  if (sigue) return elegida;
  if (cuentas.length > 1) return null;
  return cuentas[0]?.id ?? (conAdministrador ? 'administrador' : null);
}
