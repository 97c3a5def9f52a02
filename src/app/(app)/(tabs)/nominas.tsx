import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Nominas() {
  return <PaginaPendiente page="nominas" />;
}
