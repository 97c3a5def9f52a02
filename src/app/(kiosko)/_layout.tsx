import { Stack } from 'expo-router';

export default function KioskoLayout() {
  return <Stack screenOptions={{ headerShown: false }} />;
}
