import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { dateDe, fechaLegible, fechaNumerica } from '../format/calendario';
import { DialogoFecha } from './DialogoFecha';
import { Icono } from './Icono';
import { Text } from './Text';
import { radius, slate, space, tone } from './tokens';

export interface FechaPickerProps {
  /** A day like 2026-01-05; an empty or invalid text opens the calendar on today. */
  value: string;
  onChange: (day: string) => void;
  /** Days after today cannot be chosen. */
  maxHoy?: boolean;
  minFecha?: string;
  disabled?: boolean;
  /** Shows 05/01/2026 in place of the long form. */
  numerica?: boolean;
}

/** The app's date field and its calendar. */
export function FechaPicker({
  value,
  onChange,
  maxHoy = false,
  minFecha,
  disabled = false,
  numerica = false,
}: FechaPickerProps) {
  const [today] = useState(() => new Date());
  const [open, setOpen] = useState(false);
  // Each opening starts again from the value, also while the calendar before it fades out.
  const [opening, setOpening] = useState(0);
  const legible = fechaLegible(value, today);

  return (
    <>
      <Pressable
        disabled={disabled}
        onPress={() => {
          setOpening(opening + 1);
          setOpen(true);
        }}
        accessibilityRole="button"
        accessibilityLabel={`Fecha: ${legible}`}
        accessibilityHint="Abre el calendario"
        style={({ pressed }) => [styles.field, pressed && styles.pressed, disabled && styles.disabled]}
      >
        <Icono name="calendar" color={tone.navy} />
        <Text variant="headline" figures style={[styles.day, !numerica && styles.capitalised]}>
          {numerica ? fechaNumerica(value) : legible}
        </Text>
        <Icono name="chevron-down" color={slate[500]} />
      </Pressable>
      <DialogoFecha
        key={opening}
        visible={open}
        initial={dateDe(value) ?? today}
        today={today}
        maxHoy={maxHoy}
        minFecha={minFecha}
        onCancel={() => setOpen(false)}
        onAccept={(day) => {
          setOpen(false);
          onChange(day);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 48,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderWidth: 1.5,
    borderColor: slate[400],
    borderRadius: radius.s,
    backgroundColor: tone.white,
  },
  pressed: { backgroundColor: slate[100] },
  disabled: { opacity: 0.5 },
  day: { flex: 1, fontWeight: '400' },
  capitalised: { textTransform: 'capitalize' },
});
