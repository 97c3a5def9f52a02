import { useCompras } from '@/features/finanzas/compras';
import { useVentas } from '@/features/finanzas/ventas';

import type { FacturaElegida } from '../rules/seleccion';

export interface DocumentoPendiente extends FacturaElegida {
  fecha: string | null;
  total: number | null;
}

/** The purchases to pay, for a charge, or the sales to collect. */
export function useDocumentosPendientes(cargo: boolean, busqueda: string, enabled: boolean) {
  const filtro = { q: busqueda || undefined, limit: 30 };
  const compras = useCompras({ ...filtro, pendiente_pago: true }, { enabled: enabled && cargo });
  const ventas = useVentas({ ...filtro, estado: 'pendiente_vencida' }, { enabled: enabled && !cargo });
  const { data, error, isFetching, refetch } = cargo ? compras : ventas;
  const documentos = data?.items.map(
    ({ id, numero, fecha, total, pendiente, contacto }): DocumentoPendiente => ({
      tipo: cargo ? 'recibida' : 'emitida',
      id,
      numero,
      fecha,
      total,
      importe: Math.abs(pendiente ?? total ?? 0),
      contacto: contacto?.nombre || null,
    }),
  );
  return { documentos, error, isFetching, refetch };
}
