/*
 * Fills the resumen tab with the shared PaginaPendiente, told which page it stands for.
 */
import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Resumen() {
  return <PaginaPendiente page="resumen" />;
}
