import { useLocalSearchParams } from 'expo-router';

import { MovimientoScreen } from '@/features/finanzas/bancos/screens/MovimientoScreen';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';

export default function Movimiento() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <MovimientoScreen id={idDeEnlace(id) ?? 0} />;
}
