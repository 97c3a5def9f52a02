/*
 * Shows ResumenScreen on the tab that the layout names as initial.
 */
import { ResumenScreen } from '@/features/gestion/screens/ResumenScreen';

export default function Inicio() {
  return <ResumenScreen />;
}
