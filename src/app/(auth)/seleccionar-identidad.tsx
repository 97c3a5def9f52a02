import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function SeleccionarIdentidad() {
  return <PaginaPendiente pagina="seleccionar-identidad" />;
}
