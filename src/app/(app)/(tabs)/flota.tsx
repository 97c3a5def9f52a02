import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Flota() {
  return <PaginaPendiente page="flota" />;
}
