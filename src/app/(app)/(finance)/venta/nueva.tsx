import { useLocalSearchParams } from 'expo-router';

import { VentaNuevaScreen } from '@/features/finanzas/ventas/screens/VentaNuevaScreen';

export default function VentaNueva() {
  return <VentaNuevaScreen params={useLocalSearchParams()} />;
}
