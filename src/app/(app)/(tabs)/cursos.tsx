import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Cursos() {
  return <PaginaPendiente page="cursos" />;
}
