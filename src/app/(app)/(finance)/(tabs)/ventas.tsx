import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Ventas() {
  return <PaginaPendiente title="Ventas" />;
}
