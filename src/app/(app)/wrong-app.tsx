import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function WrongApp() {
  return <PaginaPendiente pagina="wrong-app" />;
}
