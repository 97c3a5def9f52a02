/*
 * Draws one option of a sheet as a pressable row: an icon in a circle, a label with an optional
 * second line, and a chevron. The row holds no state and runs nothing of the option itself; a
 * press only calls the handler it was given.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Icono } from './Icono';
import { Text } from './Text';
import { radius, slate, space, tone } from './tokens';
import type { OpcionHoja } from './useHojaStore';

/**
 * Shared by the icon and the label of a dangerous option, so that the two match.
 */
const RED = '#dc2626';

interface FilaOpcionProps {
  opcion: OpcionHoja;
  onPress: () => void;
}

export function FilaOpcion({ opcion: { label, sub, icon, tono }, onPress }: FilaOpcionProps) {
  // Only this tone changes the colours; any other, or none, gives the navy icon.
  const danger = tono === 'peligro';
  return (
    <Pressable
      onPress={onPress}
      accessibilityRole="button"
      accessibilityLabel={sub ? `${label}. ${sub}` : label}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={[styles.circle, danger && styles.dangerCircle]}>
        <Icono name={icon} color={danger ? RED : tone.navy} />
      </View>
      <View style={styles.texts}>
        <Text strong style={danger && styles.danger}>
          {label}
        </Text>
        {sub ? (
          <Text variant="caption" tone="muted">
            {sub}
          </Text>
        ) : null}
      </View>
      <Icono name="chevron-right" color={slate[400]} />
    </Pressable>
  );
}

/**
 * The row has a least height, not a fixed one, so a long second line makes it taller.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 64,
    padding: space.m,
    borderWidth: 1,
    borderColor: slate[200],
    borderRadius: radius.m,
  },
  pressed: { backgroundColor: slate[100] },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: tone.navySoft,
  },
  dangerCircle: { backgroundColor: tone.dangerSoft },
  danger: { color: RED },
  texts: { flex: 1 },
});
