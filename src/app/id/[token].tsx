/*
 * Opens CapturaIdentidad with the path's token, outside the (app) group's layout, and gives it
 * useVolver's result for leaving.
 */
import { useLocalSearchParams } from 'expo-router';

import { CapturaIdentidad } from '@/features/captura-enlace/screens/CapturaIdentidad';
import { useVolver } from '@/shared/navigation/useVolver';

export default function CapturaIdentidadRoute() {
  const { token = '' } = useLocalSearchParams<'/id/[token]'>();
  return <CapturaIdentidad token={token} onSalir={useVolver()} />;
}
