/*
 * Loads the tabs on demand; `ProfesorLayout` calls its `preload` along with the stack.
 */
import { lazyComponent } from '@/shared/ui/basics/lazyComponent';

export const ProfesorTabsLayout = lazyComponent(() => import('../components/ProfesorTabs'), 'ProfesorTabs');
