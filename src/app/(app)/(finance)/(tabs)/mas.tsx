import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function MasTab() {
  return <PaginaPendiente title="Más" />;
}
