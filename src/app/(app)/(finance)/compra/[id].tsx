import { useLocalSearchParams } from 'expo-router';

import { CompraScreen } from '@/features/finanzas/compras/screens/CompraScreen';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';
import { NotFoundScreen } from '@/shared/navigation/NotFoundScreen';

export default function Compra() {
  const id = idDeEnlace(useLocalSearchParams().id);
  return id === null ? <NotFoundScreen /> : <CompraScreen key={id} id={id} />;
}
