/*
 * Shows a day as a form field and opens a calendar to change it. The value stays with the parent
 * and only `open` is held here: a press sets it, cancelling clears it, and accepting clears it and
 * then reports the day.
 */
import { useState } from 'react';

import { dateDe, fechaLegible, fechaNumerica } from '@/shared/format/calendario';
import { useTodayKey } from '@/shared/hooks/useTodayKey';

import { CampoBoton } from '../forms/CampoBoton';
import type { PalabrasCampo } from '../forms/Etiqueta';
import { CadaApertura } from '../layers/CadaApertura';
import { DialogoFecha } from './DialogoFecha';

interface FechaPickerProps extends PalabrasCampo {
  /** A day like 2026-01-05; an empty or invalid text opens the calendar on today. */
  value: string;
  onChange: (day: string) => void;
  /** Days after today cannot be chosen. */
  maxHoy?: boolean;
  /**
   * Handed on to the dialog, where it helps to decide which days are out.
   */
  minFecha?: string;
  disabled?: boolean;
  /** Shows 05/01/2026 in place of the long form. */
  numerica?: boolean;
}

/** The app's date field and its calendar. */
export function FechaPicker({
  label,
  error,
  help,
  value,
  onChange,
  maxHoy = false,
  minFecha,
  disabled = false,
  numerica = false,
}: FechaPickerProps) {
  // Parsed from the day's key at each render; the `!` relies on that key being a valid day.
  const today = dateDe(useTodayKey())!;
  const [open, setOpen] = useState(false);
  // Spoken in the field's label even when `numerica` puts the short figures on view.
  const legible = fechaLegible(value, today);

  return (
    <>
      <CampoBoton
        label={label}
        error={error}
        help={help}
        icon="calendar"
        value={numerica ? fechaNumerica(value) : legible}
        capitalize={!numerica}
        disabled={disabled}
        onPress={() => setOpen(true)}
        accessibilityLabel={`Fecha: ${legible}`}
        accessibilityHint="Abre el calendario"
      />
      <CadaApertura visible={open}>
        <DialogoFecha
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
      </CadaApertura>
    </>
  );
}
