import { Link, Stack } from 'expo-router';
import { StyleSheet } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { View } from '@/shared/ui/basics/View';
import { space } from '@/shared/ui/theme/tokens';

/** For an address that leads nowhere. The way back is the bare address, which knows where the person belongs. */
export function NotFoundScreen() {
  return (
    <>
      <Stack.Screen options={{ headerShown: true, title: 'Pantalla no encontrada' }} />
      <View style={styles.screen}>
        <Text variant="title" style={styles.centred}>
          Esta pantalla no existe.
        </Text>
        <Link href="/" replace style={styles.link}>
          <Text variant="headline" tone="accent">
            Volver al inicio
          </Text>
        </Link>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.l, padding: space.xl },
  centred: { textAlign: 'center' },
  link: { padding: space.m },
});
