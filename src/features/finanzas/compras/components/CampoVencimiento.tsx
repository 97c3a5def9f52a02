/*
 * Edits an optional due date that the parent holds, with an empty string for none. Without a date
 * it offers a button that sets one, or a dash when disabled; with a date it shows a picker and a
 * button that sends the empty string. It has no state of its own, so a change shows only once the
 * parent passes it back.
 */
import { StyleSheet, View } from 'react-native';

import { hoyMadrid } from '@/shared/format/diasContables';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { FechaPicker } from '@/shared/ui/date/FechaPicker';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { space } from '@/shared/ui/theme/tokens';

interface CampoVencimientoProps {
  /** Of the invoice. Either day may be empty. */
  fecha: string;
  vencimiento: string;
  onChange: (vencimiento: string) => void;
  disabled: boolean;
}

/** A due date, which an invoice need not have. */
export function CampoVencimiento({ fecha, vencimiento, onChange, disabled }: CampoVencimientoProps) {
  // A new due date starts on the invoice's day, or on today's in Madrid if the invoice has none
  // yet.
  if (!vencimiento)
    return (
      <Etiqueta label="Vencimiento">
        {disabled ? (
          <Text>—</Text>
        ) : (
          <Button
            variant="outline"
            icon="plus"
            style={styles.poner}
            onPress={() => onChange(fecha || hoyMadrid())}
          >
            Poner vencimiento
          </Button>
        )}
      </Etiqueta>
    );
  // An empty fecha reaches the picker as undefined, so an empty string is never given as the
  // earliest day.
  return (
    <View>
      <FechaPicker
        label="Vencimiento"
        numerica
        minFecha={fecha || undefined}
        disabled={disabled}
        value={vencimiento}
        onChange={onChange}
      />
      {disabled ? null : (
        <Button
          variant="ghost"
          size="sm"
          accessibilityLabel="Quitar el vencimiento"
          style={styles.quitar}
          onPress={() => onChange('')}
        >
          Sin vencimiento
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  poner: { minHeight: 48, borderStyle: 'dashed' },
  quitar: { alignSelf: 'flex-end', marginTop: space.xs, marginBottom: -space.m },
});
