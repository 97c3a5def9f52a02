import { useLocalSearchParams } from 'expo-router';

import { GaleriaDocumentos } from '@/features/galeria/screens/GaleriaDocumentos';

/** The pieces for identity documents that other areas open. Metro leaves this route out of the editions. */
export default function GaleriaDocumentosRoute() {
  const { pieza } = useLocalSearchParams<{ pieza?: string }>();
  return <GaleriaDocumentos key={pieza} pieza={pieza} />;
}
