import { Redirect, useLocalSearchParams } from 'expo-router';

import { FINANCE_VENTAS } from '@/features/finanzas/base';
import { VentaScreen } from '@/features/finanzas/ventas/screens/VentaScreen';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';

export default function Venta() {
  const id = idDeEnlace(useLocalSearchParams().id);
  return id === null ? <Redirect href={FINANCE_VENTAS} /> : <VentaScreen key={id} id={id} />;
}
