export { FichaScreen as default } from '@/features/alumnos/screens/FichaScreen';
