import { usePathname, useSegments } from 'expo-router';

import { SegundoToque } from '@/shared/ui/layers/SegundoToque';

/**
 * Lies over all stacks, headers included: the second of two taps reaches neither the screen that the first has opened
 * nor the one that it went back to. Tabs count as one screen, as their bar stays under the finger.
 */
export function SegundoToqueAlNavegar() {
  const pathname = usePathname();
  const inTabs = useSegments().some((segment) => segment === '(tabs)');
  return <SegundoToque key={inTabs ? '(tabs)' : pathname} />;
}
