/*
 * Draws the evaluation of a topic as a card: its state, the size of the test, the last attempt and
 * one button. What the platform stores comes in pieza, while estado carries what came of opening
 * it in this visit. The button starts an evaluation through onHacer, or resumes one through
 * onContinuar when estado holds a testId.
 */
import { StyleSheet, View } from 'react-native';

import { AZUL_AULA, type PiezaTema } from '@/features/aula/base';
import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

import type { EstadoEvaluacion } from '../../hooks/useEvaluaciones';
import { ultimoIntento } from '../../rules/tema';
import { EstadoCirculo } from '../EstadoCirculo';

interface EvaluacionProps {
  pieza: PiezaTema;
  /**
   * undefined until something has been noted for this piece. The hook that keeps these states
   * notes an empty object when an opening begins, which clears the former message.
   */
  estado: EstadoEvaluacion | undefined;
  abriendo: boolean;
  /**
   * Applies, like abriendo, to the button that starts an evaluation; the one that continues a test
   * ignores both.
   */
  disabled: boolean;
  onHacer: () => void;
  onContinuar: (testId: number) => void;
}

export function Evaluacion({ pieza, estado, abriendo, disabled, onHacer, onContinuar }: EvaluacionProps) {
  const { hecha, config, ultimo_test } = pieza;
  // testId settles two things below. Without it the button starts or repeats the evaluation, and a
  // message is shown as a problem, in the danger tone. With it the button continues that test, and
  // the message is a muted note. The tests compare with undefined, not with truthiness.
  const { testId, mensaje } = estado ?? {};
  return (
    <Card variant="outlined" style={styles.card}>
      <View style={styles.head}>
        <EstadoCirculo hecho={hecha} />
        <Text variant="headline">Evaluación</Text>
      </View>
      {config?.n ? (
        <Text tone="muted">{`Test de ${config.n} preguntas: apruébalo para dar el tema por aprendido`}</Text>
      ) : null}
      {ultimo_test && <Text>{ultimoIntento(ultimo_test)}</Text>}
      {testId === undefined ? (
        <Button
          size="lg"
          fullWidth
          accent={AZUL_AULA}
          loading={abriendo}
          disabled={disabled}
          onPress={onHacer}
        >
          {hecha || ultimo_test ? 'Repetir la evaluación' : 'Hacer la evaluación'}
        </Button>
      ) : (
        <Button size="lg" fullWidth accent={AZUL_AULA} onPress={() => onContinuar(testId)}>
          Continuar el test
        </Button>
      )}
      {mensaje !== undefined && (
        <Text tone={testId === undefined ? 'danger' : 'muted'} accessibilityLiveRegion="polite">
          {mensaje}
        </Text>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.m },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
});
