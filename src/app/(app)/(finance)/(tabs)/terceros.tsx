import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Terceros() {
  return <PaginaPendiente title="Contactos" />;
}
