import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function TramiteNuevo() {
  return <PaginaPendiente page="gestoria/tramite-nuevo" />;
}
