/*
 * Renders the management area's CursosScreen as a tab, without props.
 */
import { CursosScreen } from '@/features/gestion/screens/CursosScreen';

export default function Cursos() {
  return <CursosScreen />;
}
