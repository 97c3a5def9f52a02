/*
 * Draws a large spinner with an optional line of text below it, centred in the room its parent
 * leaves.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Text } from './Text';
import { accent, space } from './tokens';

interface CargandoProps {
  texto?: string;
  color?: string;
}

/** Fills the place of content that is on its way. */
export function Cargando({ texto, color = accent }: CargandoProps) {
  // The frame is one element for a screen reader, which hears the text, or "Cargando" when none is
  // given.
  return (
    <View style={styles.frame} accessible accessibilityRole="progressbar" aria-label={texto ?? 'Cargando'}>
      <ActivityIndicator size="large" color={color} />
      {texto ? <Text tone="muted">{texto}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space.m, padding: space.xxl },
});
