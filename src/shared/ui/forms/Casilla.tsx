/*
 * Draws a labelled tick box that keeps no state of its own: a tap reports the opposite of `value`,
 * and the tick changes once the parent passes the new value back.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '../basics/Icono';
import { Text } from '../basics/Text';
import { useAccent } from '../theme/Accent';
import { radius, slate, space, tone, touchTarget } from '../theme/tokens';

interface CasillaProps {
  /** What a tick agrees to. */
  label: string;
  value: boolean;
  /**
   * Receives the wanted value, not the current one: with `value` false a tap calls it with true.
   */
  onChange: (value: boolean) => void;
  /** Of the ticked box, when that is not the area's accent. */
  accent?: string;
}

/** A tick box. The whole row takes the tap. */
export function Casilla({ label, value, onChange, accent }: CasillaProps) {
  // Shows only while ticked, as border and fill; otherwise the grey border and white fill of
  // `styles.box` remain.
  const color = useAccent(accent);
  return (
    <Pressable
      accessibilityRole="checkbox"
      aria-checked={value}
      onPress={() => onChange(!value)}
      style={styles.row}
    >
      <View style={[styles.box, value && { borderColor: color, backgroundColor: color }]}>
        {value ? <Icono name="check" size={18} color={tone.white} /> : null}
      </View>
      <Text style={styles.label}>{label}</Text>
    </Pressable>
  );
}

/**
 * `minHeight` keeps a one-line row tall enough to tap, and `flex: 1` makes a long label wrap
 * beside the box.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: space.m,
    minHeight: touchTarget,
    paddingVertical: space.s,
    paddingHorizontal: space.xs,
  },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 26,
    height: 26,
    borderWidth: 2,
    borderColor: slate[400],
    borderRadius: radius.s,
    backgroundColor: tone.white,
  },
  label: { flex: 1, paddingTop: 2 },
});
