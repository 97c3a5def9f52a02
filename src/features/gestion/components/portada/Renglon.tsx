import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { slate, space } from '@/shared/ui/theme/tokens';

export interface RenglonProps {
  /** The whole row, spoken; its texts when left out. */
  label?: string;
  hint?: string;
  /** Without it the row is no button, and has no chevron. */
  onPress?: () => void;
  children: ReactNode;
}

/** One of the rows that fill a `Card` without padding, with a hairline between two of them. */
export const Renglon = ({ label, hint, onPress, children }: RenglonProps) => (
  <Pressable
    accessibilityRole={onPress ? 'button' : undefined}
    accessibilityLabel={label}
    accessibilityHint={onPress && hint}
    focusable={Boolean(onPress)}
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && onPress && styles.pressed]}
  >
    {children}
    {onPress ? <Icono name="chevron-right" size={18} color={slate[400]} /> : null}
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 52,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    // The card cuts off the line of its first row.
    marginTop: -StyleSheet.hairlineWidth,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: slate[200],
  },
  pressed: { backgroundColor: slate[50] },
});
