import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Profesores() {
  return <PaginaPendiente page="profesores" />;
}
