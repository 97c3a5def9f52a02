/*
 * Covers a purchase entered by hand: the form it starts with, prefilled from a bank movement, the
 * reason that still keeps it from being saved, and the body that is sent. Supplier and lines go
 * through the same helpers as those of the invoice review form.
 */
import type { prellenadoDesdeMovimiento } from '@/features/finanzas/base';
import { textoDiferencia } from '@/shared/format/dinero';

import type { FormularioRecibida } from './formulario';
import { lineaDeCuerpo, lineaNueva, lineasCompletas } from './lineas';
import { proveedorDeCuerpo } from './proveedor';

export type CompraManual = Pick<
  FormularioRecibida,
  'proveedor' | 'numero' | 'fecha' | 'vencimiento' | 'lineas'
>;

/**
 * Only the first prefilled line is used, and `hoy` fills in for a missing date.
 */
export const compraInicial = (
  { fecha, lineas }: ReturnType<typeof prellenadoDesdeMovimiento>,
  hoy: string,
): CompraManual => ({
  proveedor: null,
  numero: '',
  fecha: fecha ?? hoy,
  vencimiento: '',
  lineas: [lineaNueva(lineas[0])],
});

/** The first thing that keeps it from being saved, if any. `cuadre` is that of its lines with the bank's charge. */
export function motivoNoGuardar(form: CompraManual, cuadre: { cuadra: boolean; diferencia: number }) {
  if (!form.proveedor) return 'Falta el proveedor';
  if (!form.numero.trim()) return 'Falta el número del proveedor';
  if (!form.fecha) return 'Falta la fecha';
  if (!lineasCompletas(form.lineas)) return 'Revisa las líneas';
  // Comes last, as the difference with the bank's charge says little while lines are incomplete.
  return cuadre.cuadra ? null : `No cuadra con el movimiento (${textoDiferencia(cuadre.diferencia)})`;
}

export function cuerpoCompraManual(form: CompraManual, bancoMovId: number | null) {
  const { proveedor, numero, fecha, vencimiento, lineas } = form;
  // Null means that there is no body to send; `motivoNoGuardar` stops the same form at its first
  // check.
  if (!proveedor) return null;
  // A supplier that `proveedorDeCuerpo` gives nothing for is sent as `nuevo`, with an empty NIF if
  // it has none, so this body always names one. An empty due date and a null movement are left out
  // altogether.
  return {
    proveedor: proveedorDeCuerpo(proveedor) ?? {
      nuevo: { nombre: proveedor.nombre, nif: proveedor.nif ?? '' },
    },
    numero: numero.trim(),
    fecha,
    ...(vencimiento ? { vencimiento } : null),
    lineas: lineas.map(lineaDeCuerpo),
    ...(bancoMovId === null ? null : { banco_mov_id: bancoMovId }),
  };
}
