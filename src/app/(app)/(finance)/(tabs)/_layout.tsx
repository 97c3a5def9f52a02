import { lazyComponent } from '@/shared/ui/basics/lazyComponent';

const FinanceTabs = lazyComponent(
  () => import('@/features/finanzas/base/screens/FinanceTabs'),
  'FinanceTabs',
);

export const { preload } = FinanceTabs;
export const unstable_settings = { initialRouteName: 'panel' };

export default function FinanceTabsLayout() {
  return <FinanceTabs />;
}
