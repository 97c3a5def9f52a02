import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Venta() {
  return <PaginaPendiente title="Factura" />;
}
