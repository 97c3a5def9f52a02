import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function TramiteCaptura() {
  return <PaginaPendiente page="gestoria/tramite/[id]/captura" />;
}
