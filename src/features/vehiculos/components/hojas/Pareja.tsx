import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '@/shared/ui/theme/tokens';

/** Two fields side by side, level with each other however long their labels are. */
export const Pareja = ({ children }: { children: [ReactElement, ReactElement] }) => (
  <View style={styles.fila}>
    <View style={styles.mitad}>{children[0]}</View>
    <View style={styles.mitad}>{children[1]}</View>
  </View>
);

const styles = StyleSheet.create({
  fila: { flexDirection: 'row', alignItems: 'flex-end', gap: space.s },
  mitad: { flex: 1 },
});
