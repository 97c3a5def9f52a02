import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Bandeja() {
  return <PaginaPendiente title="Recibidas" />;
}
