/*
 * Lists the payments as the query gives them, with no search or state of its own. Pressing a
 * payment or the add button only shows a notice.
 */
import { showToast } from '@/shared/ui/feedback/showToast';
import { MarcoLista } from '@/shared/ui/screen/MarcoLista';

import { PagoCard } from '../components/rrhh/PagoCard';
import { usePagos } from '../queries';

/**
 * The handlers use nothing of the component, so they are made once outside it and stay the same
 * between renders.
 */
const handlePagoPress = () => showToast('El detalle del pago aún no está disponible en la app', 'info');

const handleCreatePago = () =>
  showToast('El alta de pagos aún no está disponible en la app — hazlo desde la web', 'info');

/** The payments that the school has made. */
export function PagosScreen() {
  return (
    <MarcoLista
      query={usePagos()}
      loadingText="Cargando pagos..."
      keyExtractor={(pago) => String(pago.id)}
      renderRow={(pago) => <PagoCard pago={pago} onPress={handlePagoPress} />}
      empty={{ icon: 'material:payments', title: 'No hay pagos', text: 'Registra tu primer pago' }}
      add={{ label: 'Nuevo pago', onPress: handleCreatePago }}
    />
  );
}
