import { AltaPendienteCard } from '@/features/alta';
import { BRAND } from '@/shared/edition/running';
import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Inicio() {
  return <PaginaPendiente page="inicio">{BRAND === 'tesk' ? <AltaPendienteCard /> : null}</PaginaPendiente>;
}
