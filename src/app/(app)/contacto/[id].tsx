import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Contacto() {
  return <PaginaPendiente pagina="contacto/[id]" />;
}
