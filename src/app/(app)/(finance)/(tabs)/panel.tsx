import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Panel() {
  return <PaginaPendiente title="Panel" />;
}
