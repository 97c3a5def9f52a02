import { useLocalSearchParams } from 'expo-router';

import { BancosScreen } from '@/features/finanzas/bancos/screens/BancosScreen';

export default function Bancos() {
  const { estado } = useLocalSearchParams<{ estado?: string }>();
  return <BancosScreen estado={estado === 'pendientes' ? estado : undefined} />;
}
