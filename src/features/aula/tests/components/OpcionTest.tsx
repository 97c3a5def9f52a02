/*
 * Renders one answer option as a radio row with a round mark, in one of four looks: plain, chosen,
 * right or wrong. Without a marca the look depends on elegida alone; with one, the colours, icon
 * and spoken label come from a table and win over the blue of a chosen row. The row keeps no state
 * and only reports presses.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

import type { Marca } from '../rules/correccion';

interface OpcionTestProps {
  texto: string;
  elegida: boolean;
  /** Only once the question is corrected. */
  marca: Marca;
  disabled: boolean;
  onPress: () => void;
}

/**
 * The keys are the values that marca can have besides an empty one. Each etiqueta starts with a
 * comma because it is joined straight onto the option's text for screen readers, as in "Madrid,
 * correcta".
 */
const MARCAS = {
  correcta: { icon: 'check', color: tone.success, fondo: tone.successSoft, etiqueta: ', correcta' },
  fallada: { icon: 'x', color: tone.danger, fondo: tone.dangerSoft, etiqueta: ', incorrecta' },
} as const;

export function OpcionTest({ texto, elegida, marca, disabled, onPress }: OpcionTestProps) {
  // With no marca this stays empty, and every later use falls back to the look before correction.
  const corregida = marca && MARCAS[marca];
  // The mark comes before the choice: a chosen option marked 'fallada' gets the danger colour and
  // not blue, and an option marked 'correcta' gets the success colour even if it was not chosen.
  const color = corregida?.color ?? (elegida ? KovriColors.blue : slate[400]);
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={texto + (corregida?.etiqueta ?? '')}
      aria-checked={elegida}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        elegida && styles.chosen,
        corregida && { borderColor: color, backgroundColor: corregida.fondo },
        pressed && styles.pressed,
      ]}
    >
      <View style={[styles.mark, { borderColor: color }, corregida && { backgroundColor: color }]}>
        {corregida ? (
          <Icono name={corregida.icon} size={14} color={tone.white} />
        ) : elegida ? (
          <View style={styles.dot} />
        ) : null}
      </View>
      <Text style={styles.text}>{texto}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 60,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    borderWidth: 1.5,
    borderColor: slate[200],
    borderRadius: radius.m,
    backgroundColor: tone.white,
  },
  chosen: { borderColor: KovriColors.blue, backgroundColor: '#eef4fb' },
  pressed: { backgroundColor: slate[100] },
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    borderWidth: 2,
    borderRadius: 12,
  },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: KovriColors.blue },
  text: { flex: 1, fontSize: 16, lineHeight: 23 },
});
