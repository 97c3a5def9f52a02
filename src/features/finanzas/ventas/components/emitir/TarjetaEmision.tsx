/*
 * Draws the card with the issue date and an empty box where the invoice number will go. The date
 * is held by the parent: the picker and the shortcut for today both report through the same
 * `onChange`. The shortcut is there only while the date differs from today, so it vanishes once
 * the parent passes the new date back.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { FechaPicker } from '@/shared/ui/date/FechaPicker';
import { cajaCampo } from '@/shared/ui/forms/cajaCampo';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { slate, space } from '@/shared/ui/theme/tokens';

interface TarjetaEmisionProps {
  /**
   * Compared with `hoy` as plain text, so both must be written in the same format; otherwise the
   * shortcut would stay even when the day is right.
   */
  fecha: string;
  /**
   * Today's date is given by the parent, not read from the clock here; it is also the value that
   * the shortcut sends.
   */
  hoy: string;
  onChange: (fecha: string) => void;
  /**
   * Handed on to the date picker, which is the one to show it.
   */
  error?: string | null;
  disabled: boolean;
}

/** The day of a new invoice, beside the place of the number that it does not have yet. */
export function TarjetaEmision({ fecha, hoy, onChange, error, disabled }: TarjetaEmisionProps) {
  // The base widths grow with the user's letter size. At a scale of 1 the columns ask for 172 and
  // 84, 256 plus the gap; at 1.5 they ask for 258 and 126, 384 plus the gap, and where that does
  // not fit the number wraps below the date.
  const { fontScale } = useWindowDimensions();
  return (
    <Card style={styles.card}>
      <View style={styles.columnas}>
        <View style={[styles.fecha, { flexBasis: 172 * fontScale }]}>
          <FechaPicker
            label="Fecha de emisión"
            numerica
            maxHoy
            value={fecha}
            onChange={onChange}
            error={error}
            disabled={disabled}
          />
          {fecha === hoy ? null : (
            <Button
              variant="outline"
              size="sm"
              accessibilityLabel="Poner la fecha de hoy"
              disabled={disabled}
              style={styles.hoy}
              onPress={() => onChange(hoy)}
            >
              Hoy
            </Button>
          )}
        </View>
        <View style={[styles.numero, { flexBasis: 84 * fontScale }]}>
          <Etiqueta label="Número">
            <View style={[cajaCampo.box, styles.hueco]}>
              <Text variant="caption" tone="muted">
                Se asigna al aprobar
              </Text>
            </View>
          </Etiqueta>
        </View>
      </View>
      <Text variant="caption" tone="muted">
        Las facturas emitidas no llevan vencimiento: pasados 30 días sin cobrar se enseñan como vencidas.
      </Text>
    </Card>
  );
}

/**
 * `flexGrow` lets the columns fill what their bases leave over, also when each has a row to
 * itself. The dashed border sets the number's box apart from a field that can be filled in.
 */
const styles = StyleSheet.create({
  card: { gap: space.m, padding: space.m },
  columnas: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  fecha: { flexGrow: 1, gap: space.s },
  numero: { flexGrow: 1 },
  hoy: { alignSelf: 'flex-start' },
  hueco: { paddingHorizontal: space.s, borderStyle: 'dashed', borderColor: slate[400] },
});
