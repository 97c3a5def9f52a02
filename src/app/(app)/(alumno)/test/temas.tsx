import { useLocalSearchParams } from 'expo-router';

import { TemasScreen } from '@/features/aula/tests/screens/TemasScreen';

export default function Temas() {
  const { categoria } = useLocalSearchParams<{ categoria?: string }>();
  return <TemasScreen categoria={categoria} />;
}
