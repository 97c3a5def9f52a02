import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function FichajeProfesor() {
  return <PaginaPendiente page="fichaje-profesor" />;
}
