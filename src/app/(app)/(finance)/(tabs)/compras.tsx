import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Compras() {
  return <PaginaPendiente title="Compras" />;
}
