import { lazyComponent } from '@/shared/ui/basics/lazyComponent';

export default lazyComponent(
  () => import('@/features/aula/base/screens/AlumnoTabsLayout'),
  'AlumnoTabsLayout',
);
