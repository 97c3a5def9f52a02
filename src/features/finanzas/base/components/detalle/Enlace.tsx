/*
 * Draws a pressable line of text with a chevron and leaves the navigation to `onPress`.
 */
import { Pressable, StyleSheet } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text, type TextProps } from '@/shared/ui/basics/Text';
import { slate, space, touchTarget } from '@/shared/ui/theme/tokens';

interface EnlaceProps {
  children: string;
  variant?: TextProps['variant'];
  /**
   * Replaces the visible text for a screen reader, for instance to put "Cliente" before a name.
   */
  label?: string;
  hint?: string;
  onPress: () => void;
}

/** A line of a card that leads to another record. */
export const Enlace = ({ children, variant, label, hint, onPress }: EnlaceProps) => (
  <Pressable
    accessibilityRole="link"
    accessibilityLabel={label}
    accessibilityHint={hint}
    onPress={onPress}
    style={({ pressed }) => [styles.link, pressed && styles.pressed]}
  >
    <Text variant={variant} strong tone="accent" numberOfLines={2} style={styles.text}>
      {children}
    </Text>
    <Icono name="chevron-right" size={18} color={slate[500]} />
  </Pressable>
);

/**
 * `minHeight` keeps a short line large enough for a finger. `flexShrink` makes a long text wrap
 * within the row, up to its two lines, instead of pushing the chevron out.
 */
const styles = StyleSheet.create({
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: touchTarget,
    paddingVertical: space.s,
  },
  text: { flexShrink: 1 },
  pressed: { opacity: 0.7 },
});
