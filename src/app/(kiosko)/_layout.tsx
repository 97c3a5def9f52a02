/*
 * Keeps the kiosk zone to the editions that have it and sends the others to the login. Its screens
 * show no header and cannot be swiped away.
 */
import { Redirect, Stack } from 'expo-router';

import { FLAVOR } from '@/shared/edition/running';
import { shouldRedirectFromZone } from '@/shared/edition/zones';
import { LOGIN } from '@/shared/navigation/routes';

export default function KioskoLayout() {
  if (shouldRedirectFromZone(FLAVOR, 'kiosko')) return <Redirect href={LOGIN} />;
  return <Stack screenOptions={{ headerShown: false, gestureEnabled: false }} />;
}
