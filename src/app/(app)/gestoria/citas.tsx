import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Citas() {
  return <PaginaPendiente page="gestoria/citas" />;
}
