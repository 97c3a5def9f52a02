import { Stack } from 'expo-router';

/** Signing in and choosing a profile. Nobody is kept out. */
export default function AuthLayout() {
  return (
    <Stack screenOptions={{ headerShown: false }}>
      <Stack.Screen name="login" />
      <Stack.Screen name="registro" />
      <Stack.Screen name="seleccionar-identidad" />
    </Stack>
  );
}
