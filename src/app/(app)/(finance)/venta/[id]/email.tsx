import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function VentaEmail() {
  return <PaginaPendiente title="Enviar por email" />;
}
