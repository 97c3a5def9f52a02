/*
 * Renders CitasScreen as a page of the gestoria area.
 */
import { CitasScreen } from '@/features/gestoria/screens/CitasScreen';

export default function CitasRoute() {
  return <CitasScreen />;
}
