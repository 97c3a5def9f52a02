import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../theme/tokens';

/** Buttons side by side, each as wide as the next: the way out on the left, the action on the right. */
export const FilaBotones = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>
    {Children.map(children, (button) => (button ? <View style={styles.cell}>{button}</View> : null))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  cell: { flex: 1 },
});
