/*
 * Fills the recibos tab with PaginaPendiente, told the page's name.
 */
import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Recibos() {
  return <PaginaPendiente page="recibos" />;
}
