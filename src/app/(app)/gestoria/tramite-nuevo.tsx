/*
 * Shows TramiteNuevoScreen, which gets no input from the link.
 */
import { TramiteNuevoScreen } from '@/features/gestoria/screens/TramiteNuevoScreen';

export default function TramiteNuevoRoute() {
  return <TramiteNuevoScreen />;
}
