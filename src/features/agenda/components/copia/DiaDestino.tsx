/*
 * Draws one selectable day with its weekday, its number, a dot when it has classes and a mark when
 * the copied class is on it. It only displays flags worked out by the strip and reports the press.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { DIAS, fechaLarga } from '@/shared/format/calendario';
import { juntar } from '@/shared/format/texto';
import { Text } from '@/shared/ui/basics/Text';
import { useApagado } from '@/shared/ui/forms/Quieto';
import { accent, radius, slate, space, tone } from '@/shared/ui/theme/tokens';

/**
 * Shared with `DayStrip`, which reckons its scroll positions from it; a width set only in the
 * styles would throw them off.
 */
export const ANCHO_DIA = 56;

interface DiaDestinoProps {
  dia: Date;
  elegido: boolean;
  esHoy: boolean;
  /** The day of the class that is being copied. */
  esOrigen: boolean;
  conClases: boolean;
  onPress: () => void;
}

/** One day of the copy's strip. */
export function DiaDestino({ dia, elegido, esHoy, esOrigen, conClases, onPress }: DiaDestinoProps) {
  // Being chosen comes first, because white is the tone that reads on the navy box. The cap on
  // font scaling keeps the text within the fixed width.
  const letra = {
    tone: elegido ? 'white' : conClases || esOrigen ? 'ink' : 'muted',
    maxFontSizeMultiplier: 1.2,
  } as const;
  // `useApagado` is a hook called inside the JSX, so no early return may be put before this. "HOY"
  // gives way to the weekday once today is chosen.
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={juntar(', ', esHoy && 'Hoy', fechaLarga(dia), esOrigen && 'origen')}
      aria-checked={elegido}
      disabled={useApagado()}
      onPress={onPress}
      style={styles.dia}
    >
      <View
        style={[
          styles.caja,
          conClases && styles.conClases,
          esOrigen && styles.origen,
          elegido && styles.elegido,
        ]}
      >
        <Text variant="caption" strong {...letra}>
          {esHoy && !elegido ? 'HOY' : DIAS[dia.getDay()]!.slice(0, 3).toUpperCase()}
        </Text>
        <Text variant="headline" figures {...letra}>
          {dia.getDate()}
        </Text>
        <View style={[styles.punto, conClases && { backgroundColor: elegido ? tone.white : accent }]} />
      </View>
      {esOrigen ? (
        <Text variant="caption" strong tone="warning" allowFontScaling={false} style={styles.marca}>
          origen
        </Text>
      ) : null}
    </Pressable>
  );
}

/**
 * The order in which the box's styles are applied matters: `elegido` comes last and covers the
 * yellow border of the original day, which then keeps only its caption. The transparent border and
 * the uncoloured dot take up their room anyway, so boxes do not change size with their state.
 */
const styles = StyleSheet.create({
  dia: { width: ANCHO_DIA },
  caja: {
    alignItems: 'center',
    paddingVertical: 2,
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: radius.m,
    backgroundColor: slate[100],
  },
  conClases: { backgroundColor: tone.navySoft },
  origen: { borderColor: '#facc15' },
  elegido: { borderColor: tone.navy, backgroundColor: tone.navy },
  punto: { width: space.xs, height: space.xs, borderRadius: 2 },
  marca: { textAlign: 'center', textTransform: 'uppercase' },
});
