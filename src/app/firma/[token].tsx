import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function FirmaRecibo() {
  return <PaginaPendiente page="firma/[token]" />;
}
