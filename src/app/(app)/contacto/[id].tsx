import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Contacto() {
  return <PaginaPendiente page="contacto/[id]" />;
}
