import { use } from 'react';
import {
  ActivityIndicator,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';

import { Accent } from '../theme/Accent';
import { maxActionWidth } from '../theme/breakpoints';
import { KovriColors } from '../theme/KovriColors';
import { radius, slate, space, touchTarget } from '../theme/tokens';
import { Icono, type NombreIcono } from './Icono';

const { blue, red, softBlue } = KovriColors;

const variantsIn = (accent: string) => ({
  primary: { fill: accent, label: '#fff' },
  secondary: { fill: accent === blue ? softBlue : slate[500], label: '#fff' },
  outline: { fill: 'transparent', label: accent },
  ghost: { fill: 'transparent', label: accent },
  destructive: { fill: red, label: '#fff' },
});

const SIZES = {
  sm: { minHeight: 32, fontSize: 13, paddingHorizontal: space.m },
  md: { minHeight: 40, fontSize: 15, paddingHorizontal: space.l },
  lg: { minHeight: 48, fontSize: 17, paddingHorizontal: space.l },
};

export interface ButtonProps extends Omit<PressableProps, 'children' | 'style' | 'disabled'> {
  variant?: keyof ReturnType<typeof variantsIn>;
  /** Its colour, when that is not its area's (`Accent`). With neither it is blue. */
  accent?: string;
  size?: keyof typeof SIZES;
  /** A spinner stands in place of the label, or of the icon alone. */
  loading?: boolean | 'icon';
  fullWidth?: boolean;
  /** It reads as a link. */
  underlined?: boolean;
  /** Before the label. */
  icon?: NombreIcono;
  /** For a label that would push its neighbours out of their row. */
  maxFontSizeMultiplier?: number;
  /** For a label that comes from outside, such as a file's name. */
  numberOfLines?: number;
  disabled?: boolean;
  children: string | string[];
  style?: StyleProp<ViewStyle>;
}

export function Button({
  variant = 'primary',
  accent,
  size = 'md',
  loading = false,
  fullWidth = false,
  disabled = false,
  underlined = false,
  icon,
  maxFontSizeMultiplier,
  numberOfLines,
  children,
  style,
  ...props
}: ButtonProps) {
  const ofArea = use(Accent);
  const { fill, label } = variantsIn(accent ?? ofArea ?? blue)[variant];
  const { minHeight, fontSize, paddingHorizontal } = SIZES[size];
  const off = disabled || Boolean(loading);
  return (
    <Pressable
      accessibilityRole="button"
      aria-busy={Boolean(loading)}
      hitSlop={Math.max(0, (touchTarget - minHeight) / 2)}
      {...props}
      disabled={off}
      style={({ pressed }) => [
        styles.button,
        { minHeight, paddingHorizontal, backgroundColor: fill },
        variant === 'outline' && { borderWidth: 1, borderColor: label },
        fullWidth && styles.fullWidth,
        pressed && styles.pressed,
        off && styles.off,
        style,
      ]}
    >
      {/* The label keeps its place below the spinner, so that the button keeps its width. */}
      <View style={[styles.content, Boolean(numberOfLines) && styles.cut, loading === true && styles.hidden]}>
        {loading === 'icon' ? (
          <ActivityIndicator size="small" color={label} />
        ) : icon ? (
          <Icono name={icon} size={fontSize + 3} color={label} />
        ) : null}
        <Text
          maxFontSizeMultiplier={maxFontSizeMultiplier}
          numberOfLines={numberOfLines}
          style={[styles.label, { fontSize, color: label }, underlined && styles.underlined]}
        >
          {children}
        </Text>
      </View>
      {loading === true && <ActivityIndicator size="small" color={label} style={StyleSheet.absoluteFill} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: space.xs,
    borderRadius: radius.s,
  },
  fullWidth: { alignSelf: 'center', width: '100%', maxWidth: maxActionWidth },
  pressed: { opacity: 0.7 },
  off: { opacity: 0.5 },
  content: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  // A browser cuts a label only inside a row that is no wider than the button.
  cut: { alignSelf: 'stretch', justifyContent: 'center' },
  label: { flexShrink: 1, fontWeight: '600', textAlign: 'center' },
  underlined: { textDecorationLine: 'underline' },
  hidden: { opacity: 0 },
});
