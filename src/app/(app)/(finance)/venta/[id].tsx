import { useLocalSearchParams } from 'expo-router';

import { FINANCE_VENTAS } from '@/features/finanzas/base';
import { VentaScreen } from '@/features/finanzas/ventas/screens/VentaScreen';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';
import { RedirigirAPestana } from '@/shared/navigation/RedirigirAPestana';

export default function Venta() {
  const id = idDeEnlace(useLocalSearchParams().id);
  return id === null ? <RedirigirAPestana href={FINANCE_VENTAS} /> : <VentaScreen key={id} id={id} />;
}
