import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function VentaNueva() {
  return <PaginaPendiente title="Nueva factura" />;
}
