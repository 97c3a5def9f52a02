import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Movimiento() {
  return <PaginaPendiente title="Movimiento" />;
}
