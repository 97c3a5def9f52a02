import { AgendaScreen } from '@/features/agenda/screens/AgendaScreen';
import { lazyComponent } from '@/shared/ui/basics/lazyComponent';
import { Cargando } from '@/shared/ui/states/Cargando';

// Only a wide screen shows a class beside the agenda.
const Panel = lazyComponent(
  () => import('@/features/clase/screens/ClaseDetallePanel'),
  'ClaseDetallePanel',
  Cargando,
);

export default function Agenda() {
  return <AgendaScreen Panel={Panel} />;
}
