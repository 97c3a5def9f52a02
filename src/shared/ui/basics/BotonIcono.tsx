/*
 * Draws a round button that holds only an icon, so its label is what a screen reader has to go by.
 */
import { type ColorValue, Pressable, type PressableProps, StyleSheet } from 'react-native';

import { slate, tone, touchTarget } from '../theme/tokens';
import { Icono, type NombreIcono } from './Icono';

interface BotonIconoProps extends Omit<PressableProps, 'children' | 'style'> {
  icon: NombreIcono;
  /** What it does, in words: for a screen reader. */
  label: string;
  color?: ColorValue;
}

/**
 * The other props are spread after the role, the label and the touch margin of 8, and can replace
 * them. The disabled flag is taken out first because it also dims the button.
 */
export function BotonIcono({ icon, label, color = tone.ink, disabled, ...props }: BotonIconoProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={8}
      {...props}
      disabled={disabled}
      style={({ pressed }) => [styles.button, pressed && styles.pressed, disabled && styles.disabled]}
    >
      <Icono name={icon} size={22} color={color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: touchTarget,
    height: touchTarget,
    borderRadius: touchTarget / 2,
  },
  pressed: { backgroundColor: slate[100] },
  disabled: { opacity: 0.5 },
});
