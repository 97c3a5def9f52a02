/*
 * Opens ProfesorHorasScreen for the person in the path, with the id put through idDeEnlace. A
 * nombre is optional, and one that is repeated in the link is dropped.
 */
import { useLocalSearchParams } from 'expo-router';

import { ProfesorHorasScreen } from '@/features/gestion/screens/ProfesorHorasScreen';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';

export default function ProfesorHoras() {
  const { personaId, nombre } = useLocalSearchParams();
  return (
    <ProfesorHorasScreen
      personaId={idDeEnlace(personaId)}
      nombre={typeof nombre === 'string' ? nombre : undefined}
    />
  );
}
