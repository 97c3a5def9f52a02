/*
 * Searches for documents that could settle a movement and brings purchases and sales into one
 * shape. Both queries are declared on each render, as hooks must be, but `cargo` lets only one of
 * them run.
 */
import { importesDeCompra, type Recibida, useCompras } from '@/features/finanzas/compras';
import { pendienteDeVenta, useVentas, type Venta } from '@/features/finanzas/ventas';

import type { FacturaElegida } from '../rules/seleccion';

export interface DocumentoPendiente extends FacturaElegida {
  fecha: string | null;
  total: number | null;
}

/**
 * The amount becomes positive whatever its sign: a pending -121 gives an `importe` of 121. A
 * contact without a name, or with an empty one, gives null.
 */
function documentoDe(
  tipo: DocumentoPendiente['tipo'],
  { id, numero, fecha, total, contacto }: Recibida | Venta,
  pendiente: number,
): DocumentoPendiente {
  return { tipo, id, numero, fecha, total, importe: Math.abs(pendiente), contacto: contacto?.nombre || null };
}

/** The purchases to pay, for a charge, or the sales to collect. */
export function useDocumentosPendientes(cargo: boolean, busqueda: string, enabled: boolean) {
  // An empty search is sent as undefined, meaning no text filter. At most 30 documents are asked
  // for.
  const filtro = { q: busqueda || undefined, limit: 30 };
  const compras = useCompras({ ...filtro, pendiente_pago: true }, { enabled: enabled && cargo });
  const ventas = useVentas({ ...filtro, estado: 'pendiente_vencida' }, { enabled: enabled && !cargo });
  const { error, isFetching, refetch } = cargo ? compras : ventas;
  // Stays undefined until the first answer, which tells loading apart from an empty result.
  const documentos = cargo
    ? compras.data?.items.map((una) => documentoDe('recibida', una, importesDeCompra(una).pendiente))
    : ventas.data?.items.map((una) => documentoDe('emitida', una, pendienteDeVenta(una)));
  return { documentos, error, isFetching, refetch };
}
