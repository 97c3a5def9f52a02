/*
 * Passes cursoId and sesionId from the query to SesionAsistencia; either is undefined when the
 * link omits it.
 */
import { useLocalSearchParams } from 'expo-router';

import { SesionAsistencia } from '@/features/asistencia/screens/SesionAsistencia';

export default function AsistenciaSesionPage() {
  const { cursoId, sesionId } = useLocalSearchParams<{ cursoId?: string; sesionId?: string }>();
  return <SesionAsistencia cursoId={cursoId} sesionId={sesionId} />;
}
