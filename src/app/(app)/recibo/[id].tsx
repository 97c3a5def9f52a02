import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Recibo() {
  return <PaginaPendiente page="recibo/[id]" />;
}
