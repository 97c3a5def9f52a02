/*
 * Shows NuevoAlumnoScreen on a route of its own, without props.
 */
import { NuevoAlumnoScreen } from '@/features/alta/screens/NuevoAlumnoScreen';

export default function NuevoAlumnoRoute() {
  return <NuevoAlumnoScreen />;
}
