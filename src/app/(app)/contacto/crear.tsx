import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function ContactoNuevo() {
  return <PaginaPendiente page="contacto/crear" />;
}
