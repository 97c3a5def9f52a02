import { Redirect } from 'expo-router';

import { FLAVOR } from '@/shared/edition/running';
import { shouldRedirectFromZone } from '@/shared/edition/zones';
import { lazyComponent } from '@/shared/ui/basics/lazyComponent';

const PilaConCuenta = lazyComponent(() => import('@/features/cuenta/screens/PilaConCuenta'), 'PilaConCuenta');

export default function TabsLayout() {
  if (shouldRedirectFromZone(FLAVOR, 'umbrella-tabs')) return <Redirect href="/(app)/wrong-app" />;
  return <PilaConCuenta name="inicio" title="Inicio" />;
}
