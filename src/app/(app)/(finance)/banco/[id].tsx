import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Banco() {
  return <PaginaPendiente title="Cuenta" />;
}
