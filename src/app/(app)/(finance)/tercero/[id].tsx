import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Tercero() {
  return <PaginaPendiente title="Contacto" />;
}
