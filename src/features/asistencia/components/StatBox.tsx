/*
 * Stacks a coloured figure over its caption and has screen readers announce both as one element,
 * such as "Horas: 12".
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';

interface StatBoxProps {
  label: string;
  /**
   * Printed as given, so rounding and units are up to the caller.
   */
  value: string | number;
  color: string;
}

/** One figure among others in a row, which share its width. */
export const StatBox = ({ label, value, color }: StatBoxProps) => (
  <View accessible aria-label={`${label}: ${value}`} style={styles.caja}>
    <Text variant="title" figures style={{ color }}>
      {value}
    </Text>
    <Text variant="caption" tone="muted">
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({ caja: { flex: 1, alignItems: 'center' } });
