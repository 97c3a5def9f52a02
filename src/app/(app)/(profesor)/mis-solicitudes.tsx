import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function MisSolicitudes() {
  return <PaginaPendiente pagina="mis-solicitudes" />;
}
