import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useAccent } from '../theme/Accent';
import { tone } from '../theme/tokens';
import { Icono } from './Icono';

export const FLOATING_SIZE = 56;

interface BotonFlotanteProps {
  label: string;
  /** What a tap does, for a screen reader. */
  hint?: string;
  /** Dimmed and spoken as disabled. It still takes a tap, so that the screen can say why. */
  off?: boolean;
  /** Its colour, when that is not its area's. */
  accent?: string;
  /** Places it. */
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
  /** In place of the plus. */
  children?: ReactNode;
}

/** The round button that floats over a screen's content, at the lower right. */
export function BotonFlotante({
  label,
  hint,
  off = false,
  accent,
  style,
  onPress,
  children,
}: BotonFlotanteProps) {
  const backgroundColor = useAccent(accent);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={hint}
      aria-disabled={off}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor },
        pressed && styles.pressed,
        off && styles.off,
        style,
      ]}
    >
      {/* Android passes over a view that is spoken as disabled, but not over what is in it. */}
      {off ? <View collapsable={false} style={StyleSheet.absoluteFill} /> : null}
      {children ? children : <Icono name="plus" size={26} color={tone.white} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: FLOATING_SIZE,
    height: FLOATING_SIZE,
    borderRadius: FLOATING_SIZE / 2,
    boxShadow: '0 4px 12px rgba(15, 23, 42, 0.24)',
  },
  off: { opacity: 0.5 },
  pressed: { opacity: 0.85 },
});
