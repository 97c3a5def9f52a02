/*
 * Opens FirmaScreen with the token from the path, outside the (app) group's layout.
 */
import { useLocalSearchParams } from 'expo-router';

import { FirmaScreen } from '@/features/recibos/screens/FirmaScreen';

export default function FirmaRecibo() {
  const { token = '' } = useLocalSearchParams<'/firma/[token]'>();
  return <FirmaScreen token={token} />;
}
