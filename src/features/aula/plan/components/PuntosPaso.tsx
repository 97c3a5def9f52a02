/*
 * Marks progress through the wizard with one dot per step, lit up to the current one.
 */
import { StyleSheet, View } from 'react-native';

import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { slate, space } from '@/shared/ui/theme/tokens';

import { STEPS } from '../rules/opciones';

/**
 * The value is capped because the summary lies one past the last step: with four steps, `paso` 3
 * gives 4, and `paso` 4 also gives 4 instead of 5.
 */
export const PuntosPaso = ({ paso }: { paso: number }) => (
  <View
    style={styles.row}
    accessibilityRole="progressbar"
    aria-label="Progreso"
    aria-valuemin={0}
    aria-valuemax={STEPS.length}
    aria-valuenow={Math.min(paso + 1, STEPS.length)}
  >
    {STEPS.map(({ grupo }, i) => (
      <View key={grupo} style={[styles.dot, i <= paso && styles.on]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: space.s, paddingTop: space.m },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: slate[300] },
  on: { width: 24, backgroundColor: KovriColors.blue },
});
