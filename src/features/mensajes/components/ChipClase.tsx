/*
 * Draws a small pressable label with the date of a class, coloured by the state of that class. The
 * colours come from a table with a fallback, and the press is left to the parent.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { radius, space, tone } from '@/shared/ui/theme/tokens';

import { etiquetaClase } from '../rules/fechas';
import type { ClaseHilo } from '../services/mensajes';

/**
 * `color` paints the border, the icons and the text; `fondo` fills the chip behind them.
 */
const POR_ESTADO = new Map([
  ['finalizada', { color: '#16a34a', fondo: '#ecfdf5' }],
  ['confirmada', { color: '#3b82f6', fondo: '#eff6ff' }],
  ['planificada', { color: '#d97706', fondo: '#fffbeb' }],
  ['cancelada', { color: '#dc2626', fondo: '#fef2f2' }],
]);
const OTRO_ESTADO = { color: tone.navy, fondo: '#eef2f7' };

/** The class that a message is about, in the colour of its state. */
export function ChipClase({ clase, onPress }: { clase: ClaseHilo; onPress: () => void }) {
  // A class without a state and one whose state has no entry both end at `OTRO_ESTADO`.
  const { color, fondo } = POR_ESTADO.get(clase.estado ?? '') ?? OTRO_ESTADO;
  // The minimum height of 32 and a `hitSlop` of 6 above and below give at least 44 to touch.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Abrir la clase en la agenda"
      hitSlop={6}
      onPress={onPress}
      style={({ pressed }) => [
        styles.chip,
        { borderColor: color, backgroundColor: fondo },
        pressed && styles.pulsado,
      ]}
    >
      <View style={styles.cuadro}>
        <Icono name="calendar" size={13} color={color} />
      </View>
      <Text variant="caption" strong figures style={[styles.texto, { color }]}>
        {etiquetaClase(clase.fecha_hora_inicio)}
      </Text>
      <Icono name="chevron-right" size={14} color={color} />
    </Pressable>
  );
}

/**
 * Chip and text may both shrink, so a long label gives way in a narrow row.
 */
const styles = StyleSheet.create({
  chip: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: 32,
    paddingHorizontal: space.xs,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.s,
  },
  pulsado: { opacity: 0.7 },
  cuadro: { padding: space.xs, borderRadius: space.xs, backgroundColor: tone.white },
  texto: { flexShrink: 1 },
});
