/*
 * Shows the VehiculosScreen of gestion, not the one from features/vehiculos.
 */
import { VehiculosScreen } from '@/features/gestion/screens/VehiculosScreen';

export default function Flota() {
  return <VehiculosScreen />;
}
