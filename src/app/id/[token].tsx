import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function TusDatos() {
  return <PaginaPendiente pagina="id/[token]" />;
}
