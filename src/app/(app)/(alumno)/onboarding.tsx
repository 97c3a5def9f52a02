export { AlumnoOnboarding as default } from '@/features/aula/plan/screens/AlumnoOnboarding';
