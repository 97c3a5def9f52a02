import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Login() {
  return <PaginaPendiente pagina="login" />;
}
