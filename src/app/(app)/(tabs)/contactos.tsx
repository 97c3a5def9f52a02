import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Contactos() {
  return <PaginaPendiente page="contactos" />;
}
