/*
 * Draws one labelled value of a contact's card, either plain or as a pressable link. Both forms
 * pass their remaining props on to FilaDato and share the same widths, so they can be mixed in one
 * wrapping row.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { FilaDato } from '@/shared/ui/basics/FilaDato';
import type { NombreIcono } from '@/shared/ui/basics/Icono';
import { space } from '@/shared/ui/theme/tokens';

import { domicilioUnaLinea } from '../../rules/ficha/domicilio';

interface FieldProps {
  icon: NombreIcono;
  label: string;
  /** The field is left out when there is none. */
  value: string | null | undefined;
  /** Half as wide as its card. */
  mitad?: boolean;
}

/**
 * An empty string counts as no value, just like null, and gives no element at all, so no blank
 * cell is left.
 */
export const Field = ({ mitad, ...dato }: FieldProps) =>
  dato.value ? (
    <View style={mitad ? styles.mitad : styles.entero}>
      <FilaDato stacked {...dato} />
    </View>
  ) : null;

/**
 * Narrows value to a plain string: a link does not hide itself, so the caller must check for a
 * value first.
 */
interface FieldEnlaceProps extends FieldProps {
  value: string;
  iconColor: string;
  a11yLabel: string;
  onPress: () => void;
}

/** A field that leads out of the app. */
export const FieldEnlace = ({ mitad, a11yLabel, onPress, ...dato }: FieldEnlaceProps) => (
  <Pressable
    accessibilityRole="link"
    accessibilityLabel={a11yLabel}
    accessibilityHint={domicilioUnaLinea(dato.value)}
    onPress={onPress}
    style={({ pressed }) => [mitad ? styles.mitad : styles.entero, pressed && styles.pulsado]}
  >
    <FilaDato stacked tone="accent" {...dato} />
  </Pressable>
);

const styles = StyleSheet.create({
  mitad: { width: '50%', paddingRight: space.xs },
  entero: { width: '100%' },
  pulsado: { opacity: 0.6 },
});
