export { AlumnoLayout as default } from '@/features/aula/screens/AlumnoLayout';
