import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Pagos() {
  return <PaginaPendiente page="pagos" />;
}
