/*
 * Opens TramiteCapturaScreen for one id and a text of steps.
 */
import { useLocalSearchParams } from 'expo-router';

import { TramiteCapturaScreen } from '@/features/gestoria/screens/TramiteCapturaScreen';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';

export default function TramiteCapturaRoute() {
  const { id, pasos = '' } = useLocalSearchParams<{ id: string; pasos?: string | string[] }>();
  // Both values are in the key, so changing either starts afresh; a repeated pasos ["a","b"]
  // becomes "a,b".
  return <TramiteCapturaScreen key={`${id}?${pasos}`} tramiteId={idDeEnlace(id)} pasos={String(pasos)} />;
}
