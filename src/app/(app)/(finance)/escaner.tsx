import { useLocalSearchParams } from 'expo-router';

import { EscanerScreen } from '@/features/finanzas/compras/screens/EscanerScreen';

export default function Escaner() {
  const { origen } = useLocalSearchParams();
  return <EscanerScreen origen={origen} />;
}
