import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function TramiteNuevo() {
  return <PaginaPendiente pagina="gestoria/tramite-nuevo" />;
}
