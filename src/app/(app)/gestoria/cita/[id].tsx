import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Cita() {
  return <PaginaPendiente page="gestoria/cita/[id]" />;
}
