import { Stack } from 'expo-router';

import { useSinNadaDebajo } from '@/shared/navigation/useSinNadaDebajo';
import { tone } from '@/shared/ui/theme/tokens';

/** Signing in and choosing a profile. Nobody is kept out. */
export default function AuthLayout() {
  useSinNadaDebajo();
  return (
    <Stack screenOptions={{ headerShown: false, contentStyle: { backgroundColor: tone.white } }}>
      <Stack.Screen name="login" />
      <Stack.Screen name="registro" />
      <Stack.Screen name="seleccionar-identidad" />
    </Stack>
  );
}
