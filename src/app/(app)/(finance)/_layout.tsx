import { Redirect, Stack } from 'expo-router';

import { FLAVOR } from '@/shared/edition/running';
import { shouldRedirectFromZone } from '@/shared/edition/zones';

export default function Layout() {
  if (shouldRedirectFromZone(FLAVOR, 'finance')) return <Redirect href="/(app)/wrong-app" />;
  return <Stack screenOptions={{ headerShown: false }} />;
}
