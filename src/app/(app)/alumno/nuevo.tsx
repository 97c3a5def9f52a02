import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function AlumnoNuevo() {
  return <PaginaPendiente page="alumno/nuevo" />;
}
