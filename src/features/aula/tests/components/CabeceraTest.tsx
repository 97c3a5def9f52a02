/*
 * Draws the status row of a test: a progress bar, the question number and the clock. It keeps no
 * time itself; each new value of segundos has to come from the parent.
 */
import { StyleSheet, View } from 'react-native';

import { reloj } from '@/shared/format/reloj';
import { Text } from '@/shared/ui/basics/Text';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

interface CabeceraTestProps {
  /**
   * Counts from 0 and is shown plus one: 4 with a total of 20 reads 5/20 and fills the bar to 25%.
   */
  actual: number;
  total: number;
  segundos: number;
}

/** Where the student stands in the test, and the time left. */
export function CabeceraTest({ actual, total, segundos }: CabeceraTestProps) {
  // From 10 seconds down the clock turns white on the danger colour.
  const acaba = segundos <= 10;
  return (
    <View style={styles.row}>
      <View
        style={styles.track}
        accessibilityRole="progressbar"
        aria-label="Progreso del test"
        aria-valuemin={0}
        aria-valuemax={total}
        aria-valuenow={actual + 1}
      >
        <View style={[styles.fill, { width: `${((actual + 1) / total) * 100}%` }]} />
      </View>
      <Text variant="caption" tone="muted" strong figures>
        {`${actual + 1}/${total}`}
      </Text>
      <View style={[styles.pill, acaba && styles.ending]} accessibilityRole="timer">
        <Text variant="caption" strong figures tone={acaba ? 'white' : 'ink'}>
          {reloj(segundos)}
        </Text>
      </View>
    </View>
  );
}

/**
 * The minimum width keeps the pill from narrowing with short times, and the hidden overflow clips
 * the fill to the track's rounded ends.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  track: { flex: 1, height: 6, borderRadius: 3, backgroundColor: slate[200], overflow: 'hidden' },
  fill: { height: 6, borderRadius: 3, backgroundColor: KovriColors.blue },
  pill: {
    alignItems: 'center',
    minWidth: 56,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: 14,
    backgroundColor: slate[100],
  },
  ending: { backgroundColor: tone.danger },
});
