import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function TramiteCaptura() {
  return <PaginaPendiente pagina="gestoria/tramite/[id]/captura" />;
}
