/*
 * Rules for the lists of accounts and movements: whether the bank and the books disagree, and the
 * visible and spoken texts of a row.
 */
import { fechaCorta } from '@/shared/format/diasContables';
import { formatoEuro } from '@/shared/format/dinero';
import { hayImporte } from '@/shared/format/importes';
import { unir } from '@/shared/format/texto';

import type { FilaMovimiento } from '../services/registros';

/**
 * A gap of up to a cent is let pass, and so is an unknown balance: 100 against 99.97 differs, 100
 * against 100.004 does not.
 */
export const saldosDifieren = (banco: number | null, contable: number | null) =>
  banco !== null && contable !== null && Math.abs(banco - contable) > 0.01;

export const textoUltimoCargado = (fecha: string | null) => `Último movimiento cargado: ${fechaCorta(fecha)}`;

/** What the row of a movement says. */
export function filaMovimiento({ fecha, concepto, importe, saldo_posterior, pct, restante }: FilaMovimiento) {
  // Either sign of completion is enough: 99 % with 0.003 left is shown as reconciled.
  const conciliado = pct >= 100 || !hayImporte(restante);
  const texto = concepto?.trim();
  const conSigno = formatoEuro(importe, { signo: true });
  const estado = conciliado ? 'conciliado' : `${pct} % conciliado`;
  return {
    conciliado,
    entrada: importe >= 0,
    concepto: texto || 'Sin concepto',
    importe: conSigno,
    detalle: unir(fechaCorta(fecha), saldo_posterior !== null && `saldo ${formatoEuro(saldo_posterior)}`),
    marca: conciliado ? 'Conciliado' : pct > 0 ? `quedan ${formatoEuro(Math.abs(restante))}` : null,
    hablado: `${fechaCorta(fecha)}, ${texto || 'sin concepto'}, ${conSigno}, ${estado}`,
  };
}
