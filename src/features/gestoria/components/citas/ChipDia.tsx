/*
 * Draws one day of the week strip as a button with weekday, day number and a dot for appointments.
 * It keeps no state; the colours follow from selected and citas alone, while esHoy changes only
 * the text.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { DIAS_ABREVIADOS, fechaLarga } from '@/shared/format/calendario';
import { contar } from '@/shared/format/texto';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

/**
 * Each palette has the same four keys, because the component destructures whichever one it picks.
 */
const ELEGIDO = { fondo: tone.navy, borde: tone.navy, texto: tone.white, punto: '#fde047' };
const CON_CITAS = { fondo: '#eff6ff', borde: '#bfdbfe', texto: tone.navy, punto: tone.navy };
const SIN_CITAS = { fondo: tone.white, borde: slate[200], texto: slate[300], punto: tone.white };

interface ChipDiaProps {
  dia: Date;
  citas: number;
  /**
   * Replaces the weekday with HOY, but only while the day is not selected; a selected today shows
   * its weekday like other days.
   */
  esHoy: boolean;
  selected: boolean;
  onPress: () => void;
}

export function ChipDia({ dia, citas, esHoy, selected, onPress }: ChipDiaProps) {
  // Selection wins over appointments: a selected day with 3 appointments gets ELEGIDO, the same
  // day unselected gets CON_CITAS, and an unselected day with 0 gets SIN_CITAS.
  const { fondo, borde, texto, punto } = selected ? ELEGIDO : citas > 0 ? CON_CITAS : SIN_CITAS;
  // The dot's View is rendered even without appointments, just unpainted, so that chips keep the
  // same height. The spoken label gives the full date and the count, as the dot alone says nothing
  // to a screen reader.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={citas > 0 ? `${fechaLarga(dia)}, ${contar(citas, 'cita')}` : fechaLarga(dia)}
      aria-selected={selected}
      onPress={onPress}
      style={[styles.chip, { backgroundColor: fondo, borderColor: borde }]}
    >
      <Text strong style={[styles.nombre, { color: texto }]}>
        {esHoy && !selected ? 'HOY' : DIAS_ABREVIADOS[dia.getDay()]}
      </Text>
      <Text variant="headline" figures style={{ color: texto }}>
        {dia.getDate()}
      </Text>
      <View style={[styles.punto, citas > 0 && { backgroundColor: punto }]} />
    </Pressable>
  );
}

/**
 * The chips grow to share a wide row evenly and stop shrinking at minWidth, from where the strip
 * has to scroll.
 */
const styles = StyleSheet.create({
  chip: {
    flexGrow: 1,
    alignItems: 'center',
    minWidth: 37,
    paddingVertical: space.xs,
    borderWidth: 1,
    borderRadius: radius.m,
  },
  nombre: { fontSize: 11, lineHeight: 16, textTransform: 'uppercase' },
  punto: { width: 5, height: 5, marginBottom: 2, borderRadius: 2.5 },
});
