/*
 * Draws a month name with a chevron as one pressable, and keeps no state of its own: the parent
 * holds `open`, and a press only calls `onPress`.
 */
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Icono } from '../basics/Icono';
import { Text } from '../basics/Text';
import { radius, slate, space } from '../theme/tokens';

interface BotonAnioProps {
  /** The month that the calendar shows, in words. */
  mes: string;
  /** The years are shown. */
  open: boolean;
  /**
   * Has to flip `open` in the parent, or the chevron and the spoken expanded state stay as they
   * were.
   */
  onPress: () => void;
  /**
   * Applied last, so it wins over the base and pressed styles.
   */
  style?: StyleProp<ViewStyle>;
}

/** A calendar's month, which opens the grid of years. */
export const BotonAnio = ({ mes, open, onPress, style }: BotonAnioProps) => (
  <Pressable
    onPress={onPress}
    accessibilityRole="button"
    accessibilityLabel="Elegir año"
    accessibilityState={{ expanded: open }}
    accessibilityValue={{ text: mes }}
    style={({ pressed }) => [styles.month, pressed && styles.pressed, style]}
  >
    <Text strong maxFontSizeMultiplier={1.4} style={styles.name}>
      {mes}
    </Text>
    <Icono name={open ? 'chevron-up' : 'chevron-down'} size={18} />
  </Pressable>
);

const styles = StyleSheet.create({
  month: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: space.xs,
    minHeight: 44,
    borderRadius: radius.s,
  },
  name: { flexShrink: 1 },
  pressed: { backgroundColor: slate[100] },
});
