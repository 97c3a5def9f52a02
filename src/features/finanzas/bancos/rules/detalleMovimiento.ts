/*
 * Derives from a bank movement, or from a proposed journal line, the flags, the route and the
 * wording needed to show it. What is left of a movement leaves here without its sign, since the
 * direction travels apart, as `cargo` or as the choice of route.
 */
import { rutaCompraNuevaDesdeMovimiento, rutaVentaNuevaDesdeMovimiento } from '@/features/finanzas/base';
import { fechaCorta } from '@/shared/format/diasContables';
import { formatoEuro, numeroAsiento } from '@/shared/format/dinero';
import { hayImporte } from '@/shared/format/importes';
import { unir } from '@/shared/format/texto';

import type { MovimientoBanco, PropuestaApunte } from '../services/registros';

export function situacionDe({ importe, conciliado, casaciones, conciliacion_apuntes }: MovimientoBanco) {
  const { apunte_id, grupo_id } = conciliacion_apuntes;
  // Paired invoices take precedence: this is true only without any, and with a line id or, failing
  // that, a group id.
  const conDiario = casaciones.length === 0 && (apunte_id ?? grupo_id) !== null;
  return {
    cargo: importe < 0,
    restante: Math.abs(conciliado.restante),
    completo: !hayImporte(conciliado.restante),
    conDiario,
    emparejado: conDiario || casaciones.length > 0,
  };
}

/** The form for the document that a movement lacks, over what is left of it. */
export function rutaNuevoDocumento({ id, fecha, concepto, importe, conciliado }: MovimientoBanco) {
  // The sign of the whole movement picks purchase or sale, but the amount handed over is what is
  // left: -100 with -60 pending opens a purchase of 60.
  const ruta = importe < 0 ? rutaCompraNuevaDesdeMovimiento : rutaVentaNuevaDesdeMovimiento;
  return ruta({ banco_mov_id: id, fecha, concepto, importe: Math.abs(conciliado.restante) });
}

export const sinIdentificar = (deCompra: boolean) => `${deCompra ? 'Proveedor' : 'Cliente'} sin identificar`;

/** Names an invoice's total where the amount beside it is another. */
export const totalSiDifiere = (total: number | null, importe: number) =>
  total !== null && hayImporte(total - importe) && `total ${formatoEuro(total)}`;

export function textosApunte({ apunte_id, concepto, asiento_numero, fecha, cuenta_codigo }: PropuestaApunte) {
  // A blank concept counts as absent. The entry number then moves up to the title, and the
  // subtitle carries it only beneath a concept.
  const propio = concepto?.trim();
  const asiento = numeroAsiento(asiento_numero);
  return {
    titulo: propio || (asiento ? `Asiento nº ${asiento}` : `Apunte ${apunte_id}`),
    sub: unir(fechaCorta(fecha), propio && asiento && `asiento nº ${asiento}`, cuenta_codigo),
  };
}

export function textoConciliacion(conciliacion: MovimientoBanco['conciliacion_apuntes']) {
  const asiento = numeroAsiento(conciliacion.asiento_numero);
  if (asiento) return `Asiento nº ${asiento}`;
  return conciliacion.grupo_id === null ? `Apunte ${conciliacion.apunte_id}` : 'Varios apuntes';
}
