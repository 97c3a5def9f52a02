import { Pressable, StyleSheet } from 'react-native';

import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { radius, signal, space, tone, touchTarget } from '@/shared/ui/theme/tokens';

interface BotonFirmarProps {
  /** A pen when left out. */
  icon?: NombreIcono;
  children: string;
  label?: string;
  hint?: string;
  onPress: () => void;
}

/** The green button at the end of a row. Its word stands below the icon, to leave the row its width on a small phone. */
export const BotonFirmar = ({ icon = 'edit-3', children, label, hint, onPress }: BotonFirmarProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    accessibilityHint={hint}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    <Icono name={icon} size={16} color={tone.white} />
    <Text variant="caption" strong tone="white" maxFontSizeMultiplier={1.2}>
      {children}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: touchTarget + space.xs,
    marginRight: space.s,
    paddingHorizontal: 6,
    borderRadius: radius.s,
    backgroundColor: signal.good,
  },
  pressed: { opacity: 0.7 },
});
