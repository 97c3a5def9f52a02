import { StyleSheet, View } from 'react-native';

import { AZUL_AULA, type PiezaTema } from '@/features/aula/base';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space } from '@/shared/ui/theme/tokens';

import type { EstadoEvaluacion } from '../../hooks/useEvaluaciones';
import { ultimoIntento } from '../../rules/tema';
import { EstadoCirculo } from '../EstadoCirculo';

interface EvaluacionProps {
  pieza: PiezaTema;
  estado: EstadoEvaluacion | undefined;
  abriendo: boolean;
  disabled: boolean;
  onHacer: () => void;
  onContinuar: (testId: number) => void;
}

export function Evaluacion({ pieza, estado, abriendo, disabled, onHacer, onContinuar }: EvaluacionProps) {
  const { hecha, config, ultimo_test } = pieza;
  const { testId, mensaje } = estado ?? {};
  return (
    <View style={styles.card}>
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
          style={styles.button}
          loading={abriendo}
          disabled={disabled}
          onPress={onHacer}
        >
          {hecha || ultimo_test ? 'Repetir la evaluación' : 'Hacer la evaluación'}
        </Button>
      ) : (
        <Button size="lg" fullWidth style={styles.button} onPress={() => onContinuar(testId)}>
          Continuar el test
        </Button>
      )}
      {mensaje !== undefined && (
        <Text tone={testId === undefined ? 'danger' : 'muted'} accessibilityLiveRegion="polite">
          {mensaje}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.m, padding: space.l, borderWidth: 1, borderColor: slate[200], borderRadius: radius.m },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  button: { backgroundColor: AZUL_AULA },
});
