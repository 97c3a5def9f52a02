import { Mensaje } from '@/shared/ui/states/Mensaje';

export default function Pendiente() {
  return <Mensaje icon="clock" title="Esta pantalla llegará pronto." />;
}
