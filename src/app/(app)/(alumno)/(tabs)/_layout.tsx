export { AlumnoTabsLayout as default } from '@/features/aula/base/screens/AlumnoTabsLayout';
