import { useLocalSearchParams, useRouter } from 'expo-router';

import { Galeria } from '@/features/galeria/screens/Galeria';

/** Every shared piece in all its states. Metro leaves this route out of the editions (see metro.config.js). */
export default function GaleriaRoute() {
  const { pieza } = useLocalSearchParams<{ pieza?: string }>();
  const router = useRouter();
  return <Galeria pieza={pieza} onPieza={(name) => router.setParams({ pieza: name })} />;
}
