import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Compra() {
  return <PaginaPendiente title="Compra" />;
}
