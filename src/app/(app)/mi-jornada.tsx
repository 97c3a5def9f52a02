import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function MiJornada() {
  return <PaginaPendiente page="mi-jornada" />;
}
