import { useLocalSearchParams } from 'expo-router';

import { TestPlayerScreen } from '@/features/aula/tests/screens/TestPlayerScreen';

export default function Player() {
  return <TestPlayerScreen parametros={useLocalSearchParams<Record<string, string>>()} />;
}
