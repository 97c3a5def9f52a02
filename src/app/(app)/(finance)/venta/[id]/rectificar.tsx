import { useLocalSearchParams } from 'expo-router';

import { FINANCE_VENTAS } from '@/features/finanzas/base';
import { RectificarVentaScreen } from '@/features/finanzas/ventas/screens/RectificarVentaScreen';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';
import { RedirigirAPestana } from '@/shared/navigation/RedirigirAPestana';

export default function VentaRectificar() {
  const id = idDeEnlace(useLocalSearchParams().id);
  return id === null ? (
    <RedirigirAPestana href={FINANCE_VENTAS} />
  ) : (
    <RectificarVentaScreen key={id} id={id} />
  );
}
