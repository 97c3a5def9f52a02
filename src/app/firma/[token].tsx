import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function FirmaRecibo() {
  return <PaginaPendiente pagina="firma/[token]" />;
}
