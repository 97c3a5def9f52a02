/*
 * Opens ClaseDetalleScreen from the link's params, which arrive as text or as lists.
 */
import { useLocalSearchParams } from 'expo-router';

import { ClaseDetalleScreen } from '@/features/clase/screens/ClaseDetalleScreen';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';

export default function ClaseRoute() {
  // A repeated fecha arrives as an array and is dropped; historial counts only when it is exactly
  // "1".
  const { id, fecha, historial } = useLocalSearchParams();
  return (
    <ClaseDetalleScreen
      claseId={idDeEnlace(id)}
      fecha={typeof fecha === 'string' ? fecha : undefined}
      deHistorial={historial === '1'}
    />
  );
}
