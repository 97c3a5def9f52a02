/*
 * Lists the chosen answers in the order of the steps, each with its sign and its wording.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space } from '@/shared/ui/theme/tokens';

import type { Asistente } from '../rules/asistente';
import { labelDe, STEPS } from '../rules/opciones';

/**
 * Needs a key for every group in STEPS, or that line would begin with "undefined".
 */
const SIGNOS = { objetivo: '🎯', experiencia: '📚', metodo: '🧩', tiempo: '⏱️' };

/**
 * An answer without a label shows a dash, so the number of lines stays the same.
 */
export const ResumenPlan = ({ respuestas }: Pick<Asistente, 'respuestas'>) => (
  <View style={styles.card}>
    <Text variant="headline">Tu plan</Text>
    {STEPS.map(({ grupo }) => (
      <Text key={grupo}>{`${SIGNOS[grupo]} ${labelDe(grupo, respuestas[grupo]) ?? '—'}`}</Text>
    ))}
    <Text variant="caption" tone="muted">
      Sesión recomendada del día calculada con esto.
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: space.m, padding: space.l, borderRadius: radius.m, backgroundColor: slate[100] },
});
