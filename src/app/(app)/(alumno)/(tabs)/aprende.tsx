import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Aprende() {
  return <PaginaPendiente pagina="aprende" />;
}
