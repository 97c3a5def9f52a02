/*
 * Draws a pressable row, tinted in the success colour, that names a person and calls `onPress`.
 */
import { StyleSheet } from 'react-native';

import { Fila } from '@/shared/ui/basics/Fila';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { tone } from '@/shared/ui/theme/tokens';

/** Goes on with the person that a party already is. */
export const FilaSeguir = ({ nombre, onPress }: { nombre: string; onPress: () => void }) => (
  <Fila label={`Seguir con ${nombre}`} style={styles.fila} onPress={onPress}>
    <Icono name="check-circle" color={tone.success} />
    <Text strong numberOfLines={1} style={styles.nombre}>
      {nombre}
    </Text>
    <Text strong tone="success">
      Seguir
    </Text>
  </Fila>
);

/**
 * `nombre` takes the spare width, so a long name is cut to one line while the icon and the word at
 * the end stay visible.
 */
const styles = StyleSheet.create({
  fila: { borderColor: tone.successSoft, backgroundColor: tone.successSoft },
  nombre: { flex: 1 },
});
