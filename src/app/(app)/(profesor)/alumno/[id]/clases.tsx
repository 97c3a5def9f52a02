export { ClasesDelAlumnoScreen as default } from '@/features/alumnos/screens/ClasesDelAlumnoScreen';
