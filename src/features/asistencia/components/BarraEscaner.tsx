/*
 * Draws a back button and a title in a bar that keeps clear of the device's top inset. It does no
 * navigation of its own: `onVolver` decides what leaving means.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { space, tone, touchTarget } from '@/shared/ui/theme/tokens';

/** The top bar of a scanner that lies over the screen that opened it. */
export function BarraEscaner({ titulo, onVolver }: { titulo: string; onVolver: () => void }) {
  // The inset is known only at run time, so it is added inline to the fixed styles. Without it the
  // bar's content would lie under the status bar or notch.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.barra, { paddingTop: top }]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Volver"
        onPress={onVolver}
        style={styles.volver}
      >
        <Icono name="arrow-left" size={24} />
      </Pressable>
      <Text variant="headline" accessibilityRole="header" numberOfLines={1} style={styles.titulo}>
        {titulo}
      </Text>
    </View>
  );
}

/**
 * The title takes the room beside the button, whose size comes from `touchTarget` and not from the
 * icon.
 */
const styles = StyleSheet.create({
  barra: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingBottom: space.xs,
    paddingHorizontal: space.xs,
    backgroundColor: tone.white,
  },
  titulo: { flex: 1, paddingRight: space.m },
  volver: { alignItems: 'center', justifyContent: 'center', width: touchTarget, height: touchTarget },
});
