/*
 * Opens ReciboDetalleScreen by id; the key gives each receipt a freshly mounted screen.
 */
import { useLocalSearchParams } from 'expo-router';

import { ReciboDetalleScreen } from '@/features/recibos/screens/ReciboDetalleScreen';

export default function Recibo() {
  const { id = '' } = useLocalSearchParams<{ id?: string }>();
  return <ReciboDetalleScreen key={id} id={id} />;
}
