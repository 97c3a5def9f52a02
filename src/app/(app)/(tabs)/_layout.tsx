import { Stack } from 'expo-router';

import { UserAvatarChip } from '@/features/cuenta';

export default function TabsLayout() {
  return (
    <Stack screenOptions={{ headerRight: () => <UserAvatarChip /> }}>
      <Stack.Screen name="inicio" options={{ title: 'Inicio' }} />
    </Stack>
  );
}
