import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { space } from '../theme/tokens';
import { Text, type Words } from './Text';

interface TituloSeccionProps {
  children: Words;
  /** At the right end: a count, a small button. */
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Names the group of rows or cards below it. */
export const TituloSeccion = ({ children, right, style }: TituloSeccionProps) => (
  <View style={[styles.row, style]}>
    <Text variant="headline" accessibilityRole="header" style={styles.title}>
      {children}
    </Text>
    {right}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  title: { flex: 1 },
});
