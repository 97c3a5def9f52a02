/*
 * Draws one exam block as a heading with its share of the exam, a progress bar and a line of
 * figures. The traffic light of the block gives one colour to both the dot and the bar, and its
 * label ends the last line.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { slate, space } from '@/shared/ui/theme/tokens';

import { type BloquePreparacion, pct, semaforoDe } from '../rules/preparacion';

interface BloqueRowProps {
  b: BloquePreparacion;
  /**
   * Applied after the row's own style, so the parent can set the width.
   */
  style?: StyleProp<ViewStyle>;
}

/** How the student does in one block of the exam. */
export function BloqueRow({ b, style }: BloqueRowProps) {
  const { color, label } = semaforoDe(b.semaforo);
  // The bar's width is held between 2 and 100 percent: 0 still shows a sliver of 2%, 45 stays 45%,
  // and 130 stops at 100%.
  return (
    <View style={[styles.row, style]}>
      <View style={styles.heading}>
        <View style={[styles.dot, { backgroundColor: color }]} />
        <Text strong numberOfLines={1} style={styles.title}>
          {b.titulo}
        </Text>
        <Text variant="caption" tone="muted" figures>
          {`${Math.round(b.distribucionExamenPct)}% examen`}
        </Text>
      </View>
      <View style={styles.track}>
        <View
          style={[
            styles.fill,
            { width: `${Math.min(100, Math.max(2, b.pctCompletado))}%`, backgroundColor: color },
          ]}
        />
      </View>
      <Text variant="caption" tone="muted">
        {`${b.totalRespondidas}/${b.totalEnBanco} preguntas · ${pct(b.pctAciertos)} aciertos · ${label}`}
      </Text>
    </View>
  );
}

/**
 * Track and fill share height and radius, and the track clips whatever would stick out of its
 * rounded ends.
 */
const styles = StyleSheet.create({
  row: { gap: space.s },
  heading: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  dot: { width: 10, height: 10, borderRadius: 5 },
  title: { flex: 1 },
  track: { height: 6, borderRadius: 3, backgroundColor: slate[200], overflow: 'hidden' },
  fill: { height: 6, borderRadius: 3 },
});
