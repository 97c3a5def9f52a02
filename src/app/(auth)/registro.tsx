import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Registro() {
  return <PaginaPendiente pagina="registro" />;
}
