import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, type PressableProps, StyleSheet, View } from 'react-native';

import { Icono } from '../basics/Icono';
import { Text } from '../basics/Text';
import { radius, signal, slate, space, tone } from '../theme/tokens';
import { useApagado } from './Quieto';

interface FilaCasillaProps extends Pick<PressableProps, 'accessibilityLabel' | 'accessibilityHint'> {
  label: string;
  /** A line below the label. */
  help?: string;
  checked: boolean;
  onToggle: () => void;
  disabled?: boolean;
  /** A spinner stands in place of the box, and the row is off. */
  loading?: boolean;
  /** Of the tick and the edge of a ticked row, where green would be out of place. */
  color?: string;
  /** What was ticked has been carried out: the row says so and is off, without fading. */
  done?: boolean;
  /** Further lines below the label. */
  children?: ReactNode;
}

/** Something that goes along with an action, or is agreed to, if it is ticked. A setting that acts at once is a `FilaInterruptor`. */
export function FilaCasilla({
  label,
  help,
  checked,
  onToggle,
  disabled,
  loading,
  color,
  done,
  children,
  ...spoken
}: FilaCasillaProps) {
  const off = useApagado(disabled);
  return (
    <Pressable
      accessibilityRole="checkbox"
      aria-checked={checked}
      disabled={off || loading || done}
      onPress={onToggle}
      {...spoken}
      style={[
        styles.row,
        checked && (color && !done ? { borderColor: color } : styles.checked),
        off && !done && styles.off,
      ]}
    >
      {loading ? (
        <ActivityIndicator size="small" color={tone.muted} />
      ) : done ? (
        <Icono name="check-circle" color={signal.good} />
      ) : (
        <Icono
          name={checked ? 'check-square' : 'square'}
          color={checked ? (color ?? tone.success) : tone.muted}
        />
      )}
      <View style={styles.texts}>
        <Text strong>{label}</Text>
        {help ? (
          <Text variant="caption" tone="muted">
            {help}
          </Text>
        ) : null}
        {children}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m,
    borderWidth: 1,
    borderColor: slate[200],
    borderRadius: radius.m,
    backgroundColor: tone.white,
  },
  checked: { borderColor: '#bbf7d0', backgroundColor: '#f0fdf4' },
  off: { opacity: 0.5 },
  texts: { flex: 1 },
});
