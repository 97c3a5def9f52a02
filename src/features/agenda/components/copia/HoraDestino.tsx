import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { Caja } from '@/shared/ui/forms/Caja';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { space } from '@/shared/ui/theme/tokens';

import { cuartosDe, enPunto, leerHoraTecleada } from '../../rules/copia';
import { hhmm } from '../../rules/minutos';
import { Chips } from '../horario/Chips';

/** The start of the copy. While the field holds something that is no time, the start is the last good one. */
export interface HoraCopia {
  inicio: number;
  /** What was typed, when the start comes from the field. */
  texto?: string;
  error?: string;
}

/** The quarters of the chosen hour, and a field to type any other time. */
export function HoraDestino({ hora, onChange }: { hora: HoraCopia; onChange: (hora: HoraCopia) => void }) {
  return (
    <>
      <Chips
        label="Cuarto de hora"
        valores={cuartosDe(enPunto(hora.inicio))}
        elegido={hora.inicio}
        onSelect={(inicio) => onChange({ inicio })}
        columnas={4}
        texto={hhmm}
      />
      <Etiqueta error={hora.error}>
        <View style={styles.fila}>
          <Text strong aria-hidden style={styles.label}>
            Hora destino
          </Text>
          <View style={styles.campo}>
            <Caja
              quiet
              accessibilityLabel="Hora destino"
              placeholder="HH:00"
              maxLength={5}
              keyboardType="numeric"
              returnKeyType="done"
              selectTextOnFocus
              wrong={Boolean(hora.error)}
              value={hora.texto ?? hhmm(hora.inicio)}
              onChangeText={(texto) => onChange({ ...leerHoraTecleada(texto, hora.inicio), texto })}
              style={styles.cifras}
            />
          </View>
        </View>
      </Etiqueta>
    </>
  );
}

const styles = StyleSheet.create({
  fila: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  label: { flex: 1 },
  campo: { flex: 1 },
  cifras: { textAlign: 'center', fontVariant: ['tabular-nums'] },
});
