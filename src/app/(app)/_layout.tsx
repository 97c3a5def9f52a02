import { Stack } from 'expo-router';

import { useSessionGuard } from '@/shared/navigation/useSessionGuard';

export default function AppLayout() {
  useSessionGuard();
  return <Stack screenOptions={{ headerShown: false }} />;
}
