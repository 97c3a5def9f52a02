import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function ProfesorHoras() {
  return <PaginaPendiente page="profesor-horas/[personaId]" />;
}
