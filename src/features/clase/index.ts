/*
 * Exports FirmasPendientes through a dynamic import, so its module loads on demand.
 */
import { lazyComponent } from '@/shared/ui/basics/lazyComponent';

export const FirmasPendientes = lazyComponent(
  () => import('./components/firma/FirmasPendientes'),
  'FirmasPendientes',
);
