import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Inscripciones() {
  return <PaginaPendiente page="inscripciones" />;
}
