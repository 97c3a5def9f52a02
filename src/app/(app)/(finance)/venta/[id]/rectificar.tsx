import { useLocalSearchParams } from 'expo-router';

import { RectificarVentaScreen } from '@/features/finanzas/ventas/screens/RectificarVentaScreen';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';
import { NotFoundScreen } from '@/shared/navigation/NotFoundScreen';

export default function VentaRectificar() {
  const id = idDeEnlace(useLocalSearchParams().id);
  return id === null ? <NotFoundScreen /> : <RectificarVentaScreen key={id} id={id} />;
}
