import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Emparejar() {
  return <PaginaPendiente page="emparejar" />;
}
