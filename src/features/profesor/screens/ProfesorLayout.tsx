import { useAuthStore } from '@/shared/session/useAuthStore';
import { lazyComponent } from '@/shared/ui/basics/lazyComponent';

import { useProfesorActivo } from '../hooks/useProfesorActivo';
import { useProfesorGuard } from '../hooks/useProfesorGuard';
import { ProfesorTabsLayout } from './ProfesorTabsLayout';

// The stack comes with its tabs: a notification that opened a tab before they stand would push a second tab bar.
const ProfesorStack = lazyComponent(
  async () => (await Promise.all([import('../components/ProfesorStack'), ProfesorTabsLayout.preload()]))[0],
  'ProfesorStack',
);

export const { preload } = ProfesorStack;

/** Lets instructors into their area, in the editions that have one. */
export function ProfesorLayout() {
  useProfesorGuard();
  const profesor = useProfesorActivo();
  const restored = useAuthStore((state) => state.restored);
  // Whoever is on their way out asks the platform nothing more.
  return restored && profesor === null ? null : <ProfesorStack />;
}
