/*
 * Draws the row of buttons with which the student grades a card. Labels, colours and grades come
 * from GRADE_OPCIONES, so a change to the scale is made there, and a tap passes the bare grade up
 * to the caller.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { radius, space, tone } from '@/shared/ui/theme/tokens';

import { GRADE_OPCIONES } from '../rules/grados';

interface BotonesGradoProps {
  /**
   * Dims the row as a whole and also blocks each button, because the opacity alone would not stop
   * a tap.
   */
  disabled: boolean;
  /**
   * Receives the `grade` of the option, from 1 to 4, not its position in the row.
   */
  onCalificar: (grade: number) => void;
}

/**
 * Grade 2 is the one with dark lettering; the others are white on their colour. The test is on the
 * number, so a new colour in GRADE_OPCIONES may need a change here as well.
 */
export const BotonesGrado = ({ disabled, onCalificar }: BotonesGradoProps) => (
  <View style={[styles.row, disabled && styles.off]}>
    {GRADE_OPCIONES.map(({ grade, label, color }) => (
      <Pressable
        key={grade}
        accessibilityRole="button"
        disabled={disabled}
        onPress={() => onCalificar(grade)}
        style={({ pressed }) => [styles.button, { backgroundColor: color }, pressed && styles.pressed]}
      >
        <Text
          strong
          numberOfLines={1}
          adjustsFontSizeToFit
          style={[styles.label, { color: grade === 2 ? tone.ink : tone.white }]}
        >
          {label}
        </Text>
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.s },
  off: { opacity: 0.5 },
  button: {
    // The room is shared out from the labels' own widths, so that the longest keeps to one line.
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 56,
    paddingHorizontal: space.xs,
    borderRadius: radius.m,
  },
  label: { textAlign: 'center' },
  pressed: { opacity: 0.7 },
});
