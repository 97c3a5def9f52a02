/*
 * Draws a small navy pill around a number or short text.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { radius, tone } from '@/shared/ui/theme/tokens';

interface ContadorProps {
  style?: StyleProp<ViewStyle>;
  children: string | number;
}

/** How many messages are unread. */
export const Contador = ({ style, children }: ContadorProps) => (
  <View style={[styles.contador, style]}>
    <Text variant="caption" tone="white" strong figures maxFontSizeMultiplier={1.2}>
      {children}
    </Text>
  </View>
);

/**
 * The minimum width of 22 includes 6 of padding at each side: a single digit sits centred, and
 * longer numbers widen the pill.
 */
const styles = StyleSheet.create({
  contador: {
    alignItems: 'center',
    minWidth: 22,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: radius.l,
    backgroundColor: tone.navy,
  },
});
