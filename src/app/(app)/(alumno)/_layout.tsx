import { lazyComponent } from '@/shared/ui/basics/lazyComponent';

export default lazyComponent(() => import('@/features/aula/base/screens/AlumnoLayout'), 'AlumnoLayout');

// Whoever arrives by a link finds the way back to the tabs.
export const unstable_settings = { initialRouteName: '(tabs)' };
