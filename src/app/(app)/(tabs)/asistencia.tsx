import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Asistencia() {
  return <PaginaPendiente page="asistencia" />;
}
