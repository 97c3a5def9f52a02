/*
 * Fits the shared movement sheet to the collection of a sale: it supplies the amount pending, the
 * date of the sale as the earliest one, the query key of the sale and the invalidation of the
 * sales queries, while visibility and confirmation pass through from the parent.
 */
import { type CuerpoMovimiento, MovimientoSheet } from '@/features/finanzas/base';

import { useInvalidarVentas, VENTA_QUERY_KEY } from '../../queries';
import { pendienteDeVenta } from '../../rules/estadoDeVenta';
import type { Venta } from '../../services/registros';

interface CobroSheetProps {
  visible: boolean;
  venta: Venta;
  onClose: () => void;
  onConfirmar: (cuerpo: CuerpoMovimiento) => Promise<void>;
}

export function CobroSheet({ venta, ...hoja }: CobroSheetProps) {
  const invalidar = useInvalidarVentas();
  return (
    <MovimientoSheet
      {...hoja}
      titulo="Registrar cobro"
      verbo="cobro"
      pendiente={pendienteDeVenta(venta)}
      fechaMinima={venta.fecha}
      documento={VENTA_QUERY_KEY(venta.id)}
      invalidar={() => invalidar()}
    />
  );
}
