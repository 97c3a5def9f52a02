import { lazy, Suspense } from 'react';

import { useProfesorGuard } from '../hooks/useProfesorGuard';

const ProfesorStack = lazy(() => import('../components/ProfesorStack'));

/** Lets instructors into their area, in the editions that have one. */
export function ProfesorLayout() {
  useProfesorGuard();
  return (
    <Suspense>
      <ProfesorStack />
    </Suspense>
  );
}
