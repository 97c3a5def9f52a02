import { lazyComponent } from '@/shared/ui/basics/lazyComponent';

const AlumnoTabsLayout = lazyComponent(
  () => import('@/features/aula/base/screens/AlumnoTabsLayout'),
  'AlumnoTabsLayout',
);

export default AlumnoTabsLayout;
export const { preload } = AlumnoTabsLayout;
