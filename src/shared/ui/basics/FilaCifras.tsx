import { StyleSheet, View } from 'react-native';

import { space, tone } from '../theme/tokens';
import { Card } from './Card';
import { Text } from './Text';

interface Cifra {
  label: string;
  value: string | number;
  /** Of the value. */
  color?: string;
  background?: string;
}

/** Counts or totals side by side, a tile each. A long amount shrinks to stay on its line. */
export const FilaCifras = ({ figures }: { figures: Cifra[] }) => (
  <View style={styles.row}>
    {figures.map(({ label, value, color = tone.ink, background = tone.white }) => (
      <Card
        key={label}
        accessible
        aria-label={`${label}: ${value}`}
        style={[styles.tile, { backgroundColor: background }]}
      >
        <Text variant="caption" tone="muted">
          {label}
        </Text>
        <Text variant="headline" figures numberOfLines={1} adjustsFontSizeToFit style={{ color }}>
          {value}
        </Text>
      </Card>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.s },
  tile: { flex: 1, paddingVertical: space.m, paddingRight: space.s },
});
