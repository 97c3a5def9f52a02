import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Escaner() {
  return <PaginaPendiente title="Escáner" />;
}
