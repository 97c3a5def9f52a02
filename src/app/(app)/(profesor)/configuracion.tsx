import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Configuracion() {
  return <PaginaPendiente page="configuracion" />;
}
