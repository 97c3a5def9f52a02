import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function MisSolicitudes() {
  return <PaginaPendiente page="mis-solicitudes" />;
}
