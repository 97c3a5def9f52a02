import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Personal() {
  return <PaginaPendiente page="personal" />;
}
