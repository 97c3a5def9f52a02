/*
 * Presents the outcome of a test as a card: icon, right answers out of the total, verdict and
 * percentage. Whether it was passed is read from the result and not worked out here, so the
 * colour, the icon and the words follow one flag and can't disagree.
 */
import { StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { radius, signal, space } from '@/shared/ui/theme/tokens';

import { porcentaje } from '../rules/correccion';
import type { Resultado } from '../rules/intento';

interface ResultadoTestProps {
  resultado: Resultado;
  evaluacion: boolean;
}

/**
 * In each pair the words for a pass come first and those for a fail second; they are taken apart
 * by position, so the order matters.
 */
const VEREDICTOS = { evaluacion: ['Apto', 'No apto'], practica: ['Aprobado', 'No superado'] };

export function ResultadoTest({ resultado, evaluacion }: ResultadoTestProps) {
  const { aciertos, total, superado, yaRegistrado } = resultado;
  const color = superado ? signal.good : signal.bad;
  // An evaluation that was not passed reads "No apto", while a practice test with the same figures
  // reads "No superado".
  const [bien, mal] = VEREDICTOS[evaluacion ? 'evaluacion' : 'practica'];
  return (
    <View style={[styles.card, { borderColor: color }]}>
      <Icono name={superado ? 'check-circle' : 'x-circle'} size={40} color={color} />
      <Text variant="display" figures>{`${aciertos}/${total}`}</Text>
      <Text variant="headline">{`${superado ? bien : mal} · ${porcentaje(resultado)}%`}</Text>
      {evaluacion ? (
        <Text tone="muted" style={styles.centred}>
          {superado
            ? 'Has superado la evaluación: el tema queda aprendido.'
            : 'Repasa el tema y vuelve a intentarlo cuando quieras.'}
        </Text>
      ) : null}
      {yaRegistrado ? (
        <Text variant="caption" tone="muted">
          (ya estaba registrado)
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: space.s,
    padding: space.xl,
    borderWidth: 2,
    borderRadius: radius.l,
  },
  centred: { textAlign: 'center' },
});
