/*
 * Guards the management tabs by edition and loads their code lazily. An edition outside this zone
 * is redirected before GestionTabs is rendered.
 */
import { Redirect } from 'expo-router';

import { FLAVOR } from '@/shared/edition/running';
import { shouldRedirectFromZone } from '@/shared/edition/zones';
import { lazyComponent } from '@/shared/ui/basics/lazyComponent';

const GestionTabs = lazyComponent(() => import('@/features/gestion/screens/GestionTabs'), 'GestionTabs');

/**
 * Re-exported so that the lazy tabs can be fetched before they are first shown.
 */
export const { preload } = GestionTabs;
export const unstable_settings = { initialRouteName: 'inicio' };

export default function TabLayout() {
  if (shouldRedirectFromZone(FLAVOR, 'umbrella-tabs')) return <Redirect href="/(app)/wrong-app" />;
  return <GestionTabs />;
}
