export { AlumnoDetalleScreen as default } from '@/features/alumnos/screens/AlumnoDetalleScreen';
