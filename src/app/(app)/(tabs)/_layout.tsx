import { Redirect, Stack } from 'expo-router';

import { UserAvatarChip } from '@/features/cuenta';
import { FLAVOR } from '@/shared/edition/running';
import { shouldRedirectFromZone } from '@/shared/edition/zones';

export default function TabsLayout() {
  if (shouldRedirectFromZone(FLAVOR, 'umbrella-tabs')) return <Redirect href="/(app)/wrong-app" />;
  return (
    <Stack screenOptions={{ headerRight: () => <UserAvatarChip /> }}>
      <Stack.Screen name="inicio" options={{ title: 'Inicio' }} />
    </Stack>
  );
}
