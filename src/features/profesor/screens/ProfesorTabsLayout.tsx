import { lazy, Suspense } from 'react';

const ProfesorTabs = lazy(() => import('../components/ProfesorTabs'));

export function ProfesorTabsLayout() {
  return (
    <Suspense>
      <ProfesorTabs />
    </Suspense>
  );
}
