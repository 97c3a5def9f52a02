/*
 * Shows the preparation as a mark out of ten beside the chances of passing, the share of right
 * answers and the number of tests. Two colours are at work: the one from notaDe paints the card's
 * edge, the mark and the wording, while the small dot follows the global traffic light.
 */
import { StyleSheet, View } from 'react-native';

import type { PreparacionAula } from '@/features/aula/base';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space } from '@/shared/ui/theme/tokens';

import { notaDe, pct, semaforoDe } from '../rules/preparacion';

/** The chances of passing, as one figure. */
export function NotaPreparacion({ preparacion }: { preparacion: PreparacionAula }) {
  // `probabilidad` may be null; the mark then keeps the plain display size and the line of wording
  // is dropped. Otherwise the mark grows to 44 points.
  const { nota, color, probabilidad } = notaDe(preparacion);
  const { semaforoGlobal, pctAciertosGlobal, totalTestsCompletados } = preparacion;
  // The mark ignores the system's larger text setting through a multiplier of 1, which keeps the
  // big figure from crowding out the texts beside it.
  return (
    <View style={[styles.card, { borderLeftColor: color }]}>
      <View style={styles.score}>
        <Text
          variant="display"
          figures
          maxFontSizeMultiplier={1}
          style={[probabilidad !== null && styles.number, { color }]}
        >
          {nota}
        </Text>
        <Text tone="muted">/10</Text>
      </View>
      <View style={styles.texts}>
        <Text strong>Posibilidades de aprobar</Text>
        {probabilidad ? (
          <Text variant="caption" strong style={{ color }}>
            {probabilidad}
          </Text>
        ) : null}
        <View style={styles.line}>
          <View style={[styles.dot, { backgroundColor: semaforoDe(semaforoGlobal).color }]} />
          <Text variant="caption" tone="muted" style={styles.fill}>
            {`${pct(pctAciertosGlobal)} aciertos · ${totalTestsCompletados} tests`}
          </Text>
        </View>
      </View>
    </View>
  );
}

/**
 * The edge has only its width here; its colour comes with each render.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.l,
    padding: space.l,
    borderRadius: radius.m,
    borderLeftWidth: 6,
    backgroundColor: slate[50],
  },
  score: { flexDirection: 'row', alignItems: 'baseline', gap: space.xs },
  number: { fontSize: 44, lineHeight: 52 },
  texts: { flex: 1, gap: space.xs },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  dot: { width: 10, height: 10, borderRadius: 5 },
  fill: { flex: 1 },
});
