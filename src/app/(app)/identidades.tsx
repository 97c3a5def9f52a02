/*
 * Shows the shared PaginaPendiente at the identidades address.
 */
import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Identidades() {
  return <PaginaPendiente pagina="identidades" />;
}
