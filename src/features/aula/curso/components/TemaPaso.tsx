/*
 * Draws a topic as a pressable row with its state circle, its number and its name. The two flags
 * act separately: aprendido fills the circle, mutes the name and extends the spoken label, while
 * esSiguiente outlines the row and makes the name bold.
 */
import { StyleSheet } from 'react-native';

import { AZUL_AULA } from '@/features/aula/base';
import { Fila } from '@/shared/ui/basics/Fila';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space } from '@/shared/ui/theme/tokens';

import { EstadoCirculo } from './EstadoCirculo';

interface TemaPasoProps {
  numero: number;
  nombre: string;
  aprendido: boolean;
  esSiguiente: boolean;
  onPress: () => void;
}

/** One topic on the way through a course. */
export function TemaPaso({ numero, nombre, aprendido, esSiguiente, onPress }: TemaPasoProps) {
  return (
    <Fila
      label={`Tema ${numero}: ${nombre}${aprendido ? ', aprendido' : ''}`}
      style={[styles.row, esSiguiente && styles.next]}
      onPress={onPress}
    >
      <EstadoCirculo hecho={aprendido} />
      <Text figures tone="muted" style={styles.number}>
        {String(numero)}
      </Text>
      <Text strong={esSiguiente} tone={aprendido ? 'muted' : 'ink'} numberOfLines={2} style={styles.name}>
        {nombre}
      </Text>
    </Fila>
  );
}

/**
 * The minimum width with right alignment keeps the units of 9 and 10 in one column, so the names
 * start at the same place.
 */
const styles = StyleSheet.create({
  row: { gap: space.s },
  next: { borderColor: AZUL_AULA, backgroundColor: slate[50] },
  number: { minWidth: 22, textAlign: 'right' },
  name: { flex: 1 },
});
