import { FinanceLayout } from '@/features/finanzas/base/screens/FinanceLayout';
import { lazyComponent } from '@/shared/ui/basics/lazyComponent';

const EnvioCapturas = lazyComponent(
  () => import('@/features/finanzas/compras/screens/EnvioCapturas'),
  'EnvioCapturas',
);

export { preload } from '@/features/finanzas/base/screens/FinanceLayout';

// Whoever arrives by a link finds the way back to the tabs.
export const unstable_settings = { initialRouteName: '(tabs)' };

export default function Layout() {
  return (
    <FinanceLayout>
      <EnvioCapturas />
    </FinanceLayout>
  );
}
