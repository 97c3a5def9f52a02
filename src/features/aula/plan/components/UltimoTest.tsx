/*
 * Shows one finished test as a row with its result, its day and its score.
 */
import { StyleSheet, View } from 'react-native';

import type { PreparacionAula } from '@/features/aula/base';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { signal, space } from '@/shared/ui/theme/tokens';

import { diaYMesCorto } from '../rules/fechas';

/**
 * The row is one element for screen readers, and its label puts the result into words, since on
 * screen only the icon tells a pass from a fail.
 */
export const UltimoTest = ({ test }: { test: PreparacionAula['ultimosTests'][number] }) => (
  <View
    style={styles.row}
    accessible
    aria-label={`${test.aprobado ? 'Aprobado' : 'No superado'}, ${diaYMesCorto(new Date(test.fecha))}, ${test.aciertos} de ${test.total}`}
  >
    <Icono
      name={test.aprobado ? 'check-circle' : 'x-circle'}
      color={test.aprobado ? signal.good : signal.bad}
    />
    <Text style={styles.date}>{diaYMesCorto(new Date(test.fecha))}</Text>
    <Text strong figures>{`${test.aciertos}/${test.total}`}</Text>
  </View>
);

/**
 * The date takes the free width and pushes the score to the right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: 44 },
  date: { flex: 1 },
});
