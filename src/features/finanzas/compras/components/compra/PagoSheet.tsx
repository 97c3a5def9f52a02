/*
 * Fits the shared movement sheet to the payment of a received invoice: it supplies the texts, the
 * earliest date, the queries concerned and the call that saves.
 */
import { type CuerpoMovimiento, MovimientoSheet } from '@/features/finanzas/base';
import { showToast } from '@/shared/ui/feedback/showToast';

import { useAccionesRecibida } from '../../hooks/useAccionesRecibida';
import { invalidarRecibidas, RECIBIDA_QUERY_KEY } from '../../queries';

interface PagoSheetProps {
  visible: boolean;
  onClose: () => void;
  id: number;
  pendiente: number;
  /**
   * Passed on as the earliest date of the payment; null when the invoice has no date.
   */
  fechaFactura: string | null;
}

/**
 * `hoja` holds what the shared sheet takes unchanged: `visible`, `onClose` and `pendiente`.
 */
export function PagoSheet({ id, fechaFactura, ...hoja }: PagoSheetProps) {
  const { pagar } = useAccionesRecibida(id);

  // The toast waits for the save. If `pagar` rejects, it is skipped and the rejection goes on to
  // `MovimientoSheet`.
  async function confirmar(cuerpo: CuerpoMovimiento) {
    await pagar(cuerpo);
    showToast('Pago registrado', 'success');
  }

  return (
    <MovimientoSheet
      {...hoja}
      titulo="Registrar pago"
      verbo="pago"
      permitirAdministrador
      fechaMinima={fechaFactura}
      documento={RECIBIDA_QUERY_KEY(id)}
      invalidar={() => invalidarRecibidas()}
      onConfirmar={confirmar}
    />
  );
}
