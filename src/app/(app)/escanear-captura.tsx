import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function EscanearCaptura() {
  return <PaginaPendiente pagina="escanear-captura" />;
}
