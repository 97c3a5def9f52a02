import { useLocalSearchParams } from 'expo-router';

import { BandejaScreen } from '@/features/finanzas/compras/screens/BandejaScreen';

export default function Bandeja() {
  const { estado, todas_fechas } = useLocalSearchParams();
  return <BandejaScreen estado={estado} todasFechas={todas_fechas === '1'} />;
}
