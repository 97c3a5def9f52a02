/*
 * Opens CitaDetalleScreen with a numeric id.
 */
import { useLocalSearchParams } from 'expo-router';

import { CitaDetalleScreen } from '@/features/gestoria/screens/CitaDetalleScreen';

export default function CitaDetalleRoute() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  // The key remounts the screen for another id, so no local state carries over.
  return <CitaDetalleScreen key={id} id={Number(id)} />;
}
