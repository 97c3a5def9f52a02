import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function ContactoNuevo() {
  return <PaginaPendiente pagina="contacto/crear" />;
}
