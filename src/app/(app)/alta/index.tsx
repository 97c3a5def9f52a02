import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Alta() {
  return <PaginaPendiente page="alta/index" />;
}
