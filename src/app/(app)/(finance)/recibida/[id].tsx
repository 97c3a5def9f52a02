import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Recibida() {
  return <PaginaPendiente title="Revisión" />;
}
