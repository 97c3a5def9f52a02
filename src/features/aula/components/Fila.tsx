/*
 * Draws a bordered, pressable row around whatever children it gets and closes it with a chevron.
 * The caller supplies both the content and the spoken label, so the two have to be kept in step by
 * hand.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Icono } from '@/shared/ui/Icono';
import { radius, slate, space } from '@/shared/ui/tokens';

interface FilaProps {
  /** The whole row, spoken. */
  label: string;
  /**
   * Blocks the press and also fades the row to half opacity.
   */
  disabled?: boolean;
  /**
   * Applied over the base row but under the pressed and disabled looks, so those two still win
   * where they set the same property.
   */
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
  children: ReactNode;
}

/** A framed row that opens something. */
export function Fila({ label, disabled = false, style, onPress, children }: FilaProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.row, style, pressed && styles.pressed, disabled && styles.off]}
    >
      {children}
      <Icono name="chevron-right" color={slate[400]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 56,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderColor: slate[200],
    borderRadius: radius.m,
  },
  pressed: { backgroundColor: slate[100] },
  off: { opacity: 0.5 },
});
