import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function VentaRectificar() {
  return <PaginaPendiente title="Rectificativa" />;
}
