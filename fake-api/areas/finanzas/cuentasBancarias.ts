/*
 * Lists a company's bank accounts with the bank's balance beside the books' balance, and points
 * out the statements that lag behind. Each account is rendered first, and the late ones are then
 * picked from those rendered items by the date of their last line.
 */
import { ok } from '../../http';
import { diasEntre } from '../../madrid';
import { porConciliar } from './casaciones';
import { euros } from './importes';
import type { CuentaBancaria, Libros, Sociedad } from './modelo';
import { cuentaAdministrador } from './pagos';
import type { Ruta } from './ruta';
import { extractoDe, ibanMascarado, saldoBanco, saldoContable } from './saldos';

/** A statement whose last line is older than so many days is stale. */
const DIAS_AL_DIA = 7;

function cuentaJson(sociedad: Sociedad, cuenta: CuentaBancaria) {
  // The last element is taken as the latest, so extractoDe must return its lines in date order. An
  // account without lines gets null for the bank's balance and date, but still shows its book
  // balance.
  const ultima = extractoDe(sociedad, cuenta).at(-1);
  return {
    id: cuenta.id,
    nombre: cuenta.nombre,
    iban_mascarado: ibanMascarado(cuenta),
    cuenta_codigo: cuenta.cuenta,
    saldo_banco: ultima ? euros(saldoBanco(sociedad, cuenta)) : null,
    saldo_contable: euros(saldoContable(sociedad, cuenta)),
    fecha_saldo_banco: ultima?.fecha ?? null,
    movimientos_pendientes: porConciliar(sociedad).filter(({ cuentaId }) => cuentaId === cuenta.id).length,
  };
}

export function cuentasBancarias(ruta: Ruta, libros: Libros) {
  ruta('GET', '/bancos', (sociedad) => {
    const items = sociedad.bancos.map((cuenta) => cuentaJson(sociedad, cuenta));
    return ok({
      items,
      total_pendientes: porConciliar(sociedad).length,
      extractos_atrasados: items.flatMap(({ id, fecha_saldo_banco: ultima }) => {
        const dias = ultima ? diasEntre(ultima, libros.hoy()) : 0;
        return dias > DIAS_AL_DIA ? [{ cuenta_id: id, dias }] : [];
      }),
      cuenta_administrador: cuentaAdministrador(sociedad),
    });
  });
}
