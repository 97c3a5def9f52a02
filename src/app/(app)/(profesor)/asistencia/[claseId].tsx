/*
 * Opens AsistenciaScreen for the class named in the path, after passing its id through idDeEnlace.
 */
import { useLocalSearchParams } from 'expo-router';

import { AsistenciaScreen } from '@/features/clase/screens/AsistenciaScreen';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';

export default function Asistencia() {
  // The type argument is not checked at run time; toString turns a repeated alumnoNombre into one
  // comma-joined text.
  const { claseId, alumnoNombre } = useLocalSearchParams<{ claseId: string; alumnoNombre?: string }>();
  return <AsistenciaScreen claseId={idDeEnlace(claseId)} alumnoNombre={alumnoNombre?.toString()} />;
}
