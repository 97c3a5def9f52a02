/*
 * Passes the vehicle's id and an optional seccion to VehiculoDetalleScreen as they came, either
 * possibly undefined.
 */
import { useLocalSearchParams } from 'expo-router';

import { VehiculoDetalleScreen } from '@/features/vehiculos/screens/VehiculoDetalleScreen';

export default function Vehiculo() {
  const { id, seccion } = useLocalSearchParams<{ id?: string; seccion?: string }>();
  return <VehiculoDetalleScreen id={id} seccion={seccion} />;
}
