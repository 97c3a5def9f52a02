import { lazyComponent } from '@/shared/ui/basics/lazyComponent';

const PilaConCuenta = lazyComponent(() => import('@/features/cuenta/screens/PilaConCuenta'), 'PilaConCuenta');

export default function TabsLayout() {
  return <PilaConCuenta name="panel" title="Panel" />;
}
