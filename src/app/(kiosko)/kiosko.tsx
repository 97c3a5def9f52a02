import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Kiosko() {
  return <PaginaPendiente page="kiosko" />;
}
