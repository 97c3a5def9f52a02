/*
 * Draws one topic of a course as a pressable row: a circle for its state, its number, its name and
 * a chevron. It keeps no state; the parent decides which topic is learned and which comes next.
 */
import { Pressable, StyleSheet } from 'react-native';

import { Icono } from '@/shared/ui/Icono';
import { Text } from '@/shared/ui/Text';
import { radius, slate, space } from '@/shared/ui/tokens';

import { AZUL_AULA } from '../../colores';
import { EstadoCirculo } from './EstadoCirculo';

interface TemaPasoProps {
  numero: number;
  nombre: string;
  /**
   * Mutes the name, fills in the circle's state and adds to the spoken label, as in "Tema 3:
   * Señales, aprendido".
   */
  aprendido: boolean;
  /**
   * Shown by a blue border, a light background and a strong name; it is not part of the spoken
   * label.
   */
  esSiguiente: boolean;
  onPress: () => void;
}

/** One topic on the way through a course. */
export function TemaPaso({ numero, nombre, aprendido, esSiguiente, onPress }: TemaPasoProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Tema ${numero}: ${nombre}${aprendido ? ', aprendido' : ''}`}
      onPress={onPress}
      style={({ pressed }) => [styles.row, esSiguiente && styles.next, pressed && styles.pressed]}
    >
      <EstadoCirculo hecho={aprendido} />
      <Text figures tone="muted" style={styles.number}>
        {String(numero)}
      </Text>
      <Text strong={esSiguiente} tone={aprendido ? 'muted' : 'ink'} numberOfLines={2} style={styles.name}>
        {nombre}
      </Text>
      <Icono name="chevron-right" color={slate[400]} />
    </Pressable>
  );
}

/**
 * The order in which the row applies these matters: `pressed` comes after `next`, so a touch
 * replaces the background of the next topic but leaves its blue border.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 56,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderColor: slate[200],
    borderRadius: radius.m,
  },
  next: { borderColor: AZUL_AULA, backgroundColor: slate[50] },
  pressed: { backgroundColor: slate[100] },
  number: { minWidth: 22, textAlign: 'right' },
  name: { flex: 1 },
});
