import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { useAccent } from '../theme/Accent';
import { radius, slate, space, tone } from '../theme/tokens';
import { Icono } from './Icono';

interface FilaProps {
  /** The whole row, spoken; its texts when left out. */
  label?: string;
  /** What a tap does, for a screen reader. */
  hint?: string;
  disabled?: boolean;
  /** What it opens is on its way. */
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
  children: ReactNode;
}

/** A framed row that opens something. */
export function Fila({
  label,
  hint,
  disabled = false,
  loading = false,
  style,
  onPress,
  children,
}: FilaProps) {
  const accent = useAccent();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={hint}
      aria-busy={loading}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.row, style, pressed && styles.pressed, disabled && styles.off]}
    >
      {children}
      {loading ? (
        <ActivityIndicator size="small" color={accent} />
      ) : (
        <Icono name="chevron-right" color={slate[400]} />
      )}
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
    backgroundColor: tone.white,
  },
  pressed: { backgroundColor: slate[100] },
  off: { opacity: 0.5 },
});
