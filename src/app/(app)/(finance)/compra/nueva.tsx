import { useLocalSearchParams } from 'expo-router';

import { CompraNuevaScreen } from '@/features/finanzas/compras/screens/CompraNuevaScreen';

export default function CompraNueva() {
  return <CompraNuevaScreen params={useLocalSearchParams()} />;
}
