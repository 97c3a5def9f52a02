/*
 * Narrows two free-text params to the values that ClasesImpartidasScreen accepts.
 */
import { useLocalSearchParams } from 'expo-router';

import { ClasesImpartidasScreen } from '@/features/clase/screens/ClasesImpartidasScreen';

export default function ClasesImpartidas() {
  // Only "mes" selects the month: a missing or unknown periodo, such as "semana", falls back to
  // "hoy".
  const { periodo, pendientes } = useLocalSearchParams<{ periodo?: string; pendientes?: string }>();
  return (
    <ClasesImpartidasScreen periodo={periodo === 'mes' ? 'mes' : 'hoy'} pendientes={pendientes === '1'} />
  );
}
