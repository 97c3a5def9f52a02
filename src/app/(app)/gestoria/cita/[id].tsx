import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Cita() {
  return <PaginaPendiente pagina="gestoria/cita/[id]" />;
}
