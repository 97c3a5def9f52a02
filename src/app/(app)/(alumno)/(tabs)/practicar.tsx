import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Practicar() {
  return <PaginaPendiente pagina="practicar" />;
}
