/*
 * Hands two optional search params to VehiculosScreen unchanged, so the screen has to cope with
 * undefined.
 */
import { useLocalSearchParams } from 'expo-router';

import { VehiculosScreen } from '@/features/vehiculos/screens/VehiculosScreen';

export default function Vehiculos() {
  const { vehiculo, t } = useLocalSearchParams<{ vehiculo?: string; t?: string }>();
  return <VehiculosScreen vehiculo={vehiculo} t={t} />;
}
