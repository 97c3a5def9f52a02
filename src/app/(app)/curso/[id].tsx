/*
 * Passes the path's id straight to CursoDetailScreen, which may receive undefined.
 */
import { useLocalSearchParams } from 'expo-router';

import { CursoDetailScreen } from '@/features/asistencia/screens/CursoDetailScreen';

export default function Curso() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  return <CursoDetailScreen id={id} />;
}
