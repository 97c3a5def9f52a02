/*
 * Draws a small round mark, empty with a grey border or filled in green with a white check.
 */
import { StyleSheet, View } from 'react-native';

import { VERDE_AULA } from '@/features/aula/base';
import { Icono } from '@/shared/ui/basics/Icono';
import { slate, tone } from '@/shared/ui/theme/tokens';

export const EstadoCirculo = ({ hecho }: { hecho: boolean }) => (
  <View style={[styles.circle, hecho && styles.done]}>
    {hecho && <Icono name="check" size={12} color={tone.white} />}
  </View>
);

/**
 * The radius is half of the 20 point side, which makes the square a circle. Both states keep the
 * same border width, so a row does not shift when its step is done.
 */
const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 20,
    height: 20,
    borderWidth: 2,
    borderColor: slate[300],
    borderRadius: 10,
  },
  done: { borderColor: VERDE_AULA, backgroundColor: VERDE_AULA },
});
