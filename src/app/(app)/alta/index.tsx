import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Alta() {
  return <PaginaPendiente pagina="alta/index" />;
}
