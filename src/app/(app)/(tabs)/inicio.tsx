import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Inicio() {
  return <PaginaPendiente page="inicio" />;
}
