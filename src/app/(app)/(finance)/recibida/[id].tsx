import { useLocalSearchParams } from 'expo-router';

import { RecibidaScreen } from '@/features/finanzas/compras/screens/RecibidaScreen';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';

export default function Recibida() {
  return <RecibidaScreen id={idDeEnlace(useLocalSearchParams().id)} />;
}
