/*
 * Draws an "o" between two thin lines.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { slate, space } from '@/shared/ui/theme/tokens';

/** Stands between Google's button and the form. */
export const Separador = () => (
  <View style={styles.divider}>
    <View style={styles.line} />
    <Text variant="caption" tone="muted">
      o
    </Text>
    <View style={styles.line} />
  </View>
);

/**
 * Both lines have flex 1, so they share the width left by the text equally and keep it centred.
 */
const styles = StyleSheet.create({
  divider: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  line: { flex: 1, height: StyleSheet.hairlineWidth, backgroundColor: slate[300] },
});
