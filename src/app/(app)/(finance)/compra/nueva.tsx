import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function CompraNueva() {
  return <PaginaPendiente title="Compra manual" />;
}
