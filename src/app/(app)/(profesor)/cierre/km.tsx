/*
 * Opens KmCierreScreen with the claseId param, converted by idDeEnlace, as its only input.
 */
import { useLocalSearchParams } from 'expo-router';

import { KmCierreScreen } from '@/features/clase/screens/KmCierreScreen';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';

export default function KmCierre() {
  return <KmCierreScreen claseId={idDeEnlace(useLocalSearchParams().claseId)} />;
}
