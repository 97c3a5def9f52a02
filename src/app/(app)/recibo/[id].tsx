import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Recibo() {
  return <PaginaPendiente pagina="recibo/[id]" />;
}
