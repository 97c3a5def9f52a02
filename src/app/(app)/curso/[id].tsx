import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Curso() {
  return <PaginaPendiente page="curso/[id]" />;
}
