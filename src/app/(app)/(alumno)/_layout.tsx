import { lazyComponent } from '@/shared/ui/basics/lazyComponent';

const AlumnoLayout = lazyComponent(() => import('@/features/aula/base/screens/AlumnoLayout'), 'AlumnoLayout');

export default AlumnoLayout;
export const { preload } = AlumnoLayout;

// Whoever arrives by a link finds the way back to the tabs.
export const unstable_settings = { initialRouteName: '(tabs)' };
