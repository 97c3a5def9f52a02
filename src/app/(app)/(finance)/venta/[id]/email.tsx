import { useLocalSearchParams } from 'expo-router';

import { FINANCE_VENTAS } from '@/features/finanzas/base';
import { EmailVentaScreen } from '@/features/finanzas/ventas/screens/EmailVentaScreen';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';
import { RedirigirAPestana } from '@/shared/navigation/RedirigirAPestana';

export default function VentaEmail() {
  const id = idDeEnlace(useLocalSearchParams().id);
  return id === null ? <RedirigirAPestana href={FINANCE_VENTAS} /> : <EmailVentaScreen key={id} id={id} />;
}
