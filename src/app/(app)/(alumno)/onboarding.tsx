import { AlumnoOnboarding } from '@/features/aula-plan/screens/AlumnoOnboarding';

export default AlumnoOnboarding;
