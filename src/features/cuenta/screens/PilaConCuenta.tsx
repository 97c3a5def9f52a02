import { Stack } from 'expo-router';

import { UserAvatarChip } from '../components/UserAvatarChip';

/** The body of a layout that has a single screen, with the account in its header. */
export function PilaConCuenta({ name, title }: { name: string; title: string }) {
  return (
    <Stack screenOptions={{ headerRight: () => <UserAvatarChip /> }}>
      <Stack.Screen name={name} options={{ title }} />
    </Stack>
  );
}
