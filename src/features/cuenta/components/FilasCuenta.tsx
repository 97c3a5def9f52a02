/*
 * Offers two rows for the account sheet on a shared base style: one that can be pressed and one
 * that only states a fact. Both take their icon and text from the caller and keep no state.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space, tone, touchTarget } from '@/shared/ui/theme/tokens';

interface FilaAccionProps {
  icon: NombreIcono;
  texto: string;
  /** Spoken in place of the text, where the row shows more than it says. */
  label?: string;
  /**
   * Turns the icon and the text to the danger colour and nothing more; a press calls `onPress`
   * directly, without a question.
   */
  peligro?: boolean;
  onPress: () => void;
  /**
   * Stands after the text, at the right end, because the text takes all the free width.
   */
  children?: ReactNode;
}

/** Something to do with the account. */
export function FilaAccion({
  icon,
  texto,
  label = texto,
  peligro = false,
  onPress,
  children,
}: FilaAccionProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Icono name={icon} size={18} color={peligro ? tone.danger : slate[600]} />
      <Text tone={peligro ? 'danger' : 'ink'} style={styles.text}>
        {texto}
      </Text>
      {children}
    </Pressable>
  );
}

/** One line of the study plan; nothing when there is no value. */
export function FilaDato({ icon, texto, valor }: { icon: NombreIcono; texto: string; valor: string | null }) {
  // An empty text is left out just like null, so callers need no check of their own.
  if (!valor) return null;
  // `fact` comes after `row` and overrides its height and gap: this line cannot be pressed and
  // needs no full touch target.
  return (
    <View style={[styles.row, styles.fact]}>
      <Icono name={icon} size={16} color={slate[500]} />
      <Text variant="caption" tone="muted">
        {texto}
      </Text>
      <Text variant="caption" strong style={styles.value}>
        {valor}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: touchTarget,
    paddingHorizontal: space.l,
  },
  fact: { minHeight: 32, gap: space.s },
  pressed: { backgroundColor: slate[50] },
  text: { flex: 1 },
  value: { flex: 1, textAlign: 'right' },
});
