import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Bancos() {
  return <PaginaPendiente title="Bancos" />;
}
