/*
 * Renders a single pressable day whose look comes entirely from its props. Several states can hold
 * at once, so the styles are listed from weakest to strongest and the later ones win: a selected
 * day stays navy while it is pressed.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { DOW } from '@/shared/format/calendario';
import { Text } from '@/shared/ui/basics/Text';
import { useApagado } from '@/shared/ui/forms/Quieto';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

import { etiquetaDia } from '../../rules/semana';

interface BotonDiaProps {
  dia: Date;
  clases: number;
  esHoy: boolean;
  selected: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** One day of the strip: its letter, its number and a dot when it has classes. */
export function BotonDia({ dia, clases, esHoy, selected, disabled, onPress }: BotonDiaProps) {
  // This decides whether a press is taken. The fading and the missing dot follow the disabled prop
  // itself.
  const off = useApagado(disabled);
  const punto = clases > 0 && !disabled;
  // getDay() counts from Sunday as 0, while the week here starts on Monday. The shift turns
  // Monday's 1 into 0 and Sunday's 0 into 6.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={etiquetaDia(dia, esHoy, clases)}
      aria-selected={selected}
      disabled={off}
      onPress={onPress}
      style={({ pressed }) => [
        styles.day,
        pressed && styles.pressed,
        esHoy && styles.today,
        selected && styles.selected,
        disabled && styles.off,
      ]}
    >
      <Text variant="caption" tone={selected ? 'white' : 'muted'} maxFontSizeMultiplier={1.3}>
        {DOW[(dia.getDay() + 6) % 7]}
      </Text>
      <Text variant="headline" figures tone={selected ? 'white' : 'ink'} maxFontSizeMultiplier={1.3}>
        {dia.getDate()}
      </Text>
      <View style={[styles.dot, punto && { backgroundColor: selected ? tone.white : tone.navy }]} />
    </Pressable>
  );
}

/**
 * The border is there but transparent on ordinary days, so that marking today does not change the
 * size of the cell.
 */
const styles = StyleSheet.create({
  day: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: space.xs,
    borderWidth: 1.5,
    borderColor: 'transparent',
    borderRadius: radius.m,
  },
  pressed: { backgroundColor: slate[100] },
  today: { borderColor: tone.navy },
  selected: { backgroundColor: tone.navy },
  off: { opacity: 0.3 },
  dot: { width: 5, height: 5, marginBottom: 2, borderRadius: 2.5 },
});
