/*
 * Draws a pressable row that behaves as a checkbox and keeps no state: the tick changes only when
 * the parent answers `onToggle` with a new `marcado`. That one flag drives the icon, the colours
 * of the box and what a screen reader announces.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space, tone, touchTarget } from '@/shared/ui/theme/tokens';

interface CasillaProps {
  titulo: string;
  /**
   * An empty string counts as left out, since the caption is drawn only for a truthy value.
   */
  detalle?: string;
  /** Spoken; its title when left out. */
  label?: string;
  /**
   * Reaches screen readers only; nothing on screen shows it.
   */
  hint?: string;
  marcado: boolean;
  onToggle: () => void;
}

/** Something to send along with a cancellation, or not. */
export const Casilla = ({ titulo, detalle, label = titulo, hint, marcado, onToggle }: CasillaProps) => (
  <Pressable
    accessibilityRole="checkbox"
    accessibilityLabel={label}
    accessibilityHint={hint}
    aria-checked={marcado}
    onPress={onToggle}
    style={[styles.row, marcado && styles.checked]}
  >
    <Icono name={marcado ? 'check-square' : 'square'} color={marcado ? tone.success : slate[600]} />
    <View style={styles.texts}>
      <Text>{titulo}</Text>
      {detalle ? (
        <Text variant="caption" tone="muted">
          {detalle}
        </Text>
      ) : null}
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: touchTarget,
    padding: space.m,
    borderWidth: 1,
    borderColor: slate[200],
    borderRadius: radius.m,
  },
  checked: { borderColor: '#bbf7d0', backgroundColor: '#f0fdf4' },
  texts: { flex: 1 },
});
