import { StyleSheet, View } from 'react-native';

import { BotonIcono } from '../basics/BotonIcono';
import { Button } from '../basics/Button';
import { Text } from '../basics/Text';
import { space, tone } from '../theme/tokens';

/** A button that is off shows half of its colour: three tenths are left. */
const APAGADA = `${tone.navy}99`;

interface BarraSemanaProps {
  titulo: string;
  /** An arrow without its action is off. */
  onAnterior?: () => void;
  onSiguiente?: () => void;
  onHoy?: () => void;
}

/** The name of a week between the arrows that lead to its neighbours, and the way back to today. */
export const BarraSemana = ({ titulo, onAnterior, onSiguiente, onHoy }: BarraSemanaProps) => (
  <View style={styles.bar}>
    <BotonIcono
      icon="chevron-left"
      label="Semana anterior"
      color={onAnterior ? tone.navy : APAGADA}
      disabled={!onAnterior}
      onPress={onAnterior}
    />
    <View style={styles.middle}>
      <Text strong numberOfLines={1} style={styles.title}>
        {titulo}
      </Text>
      {onHoy ? (
        <Button variant="outline" size="sm" accent={tone.navy} accessibilityLabel="Ir a hoy" onPress={onHoy}>
          Hoy
        </Button>
      ) : null}
    </View>
    <BotonIcono
      icon="chevron-right"
      label="Semana siguiente"
      color={onSiguiente ? tone.navy : APAGADA}
      disabled={!onSiguiente}
      onPress={onSiguiente}
    />
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center' },
  middle: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.m },
  title: { flexShrink: 1 },
});
