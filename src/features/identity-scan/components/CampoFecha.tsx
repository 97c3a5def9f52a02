import { Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/Icono';
import { Text } from '@/shared/ui/Text';
import { radius, slate, space, tone } from '@/shared/ui/tokens';

interface CampoFechaProps {
  label: string;
  valor?: string;
  soloLectura: boolean;
  onPress: () => void;
}

/** Day, month and year of a text that has them; other texts stay as they are. */
export function fechaVista(valor: string): string {
  const [ano, mes, dia] = valor.split('-');
  return ano && mes && dia ? `${dia}/${mes}/${ano}` : valor;
}

/** A date that opens a calendar, beside text fields of the same look. */
export function CampoFecha({ label, valor = '', soloLectura, onPress }: CampoFechaProps) {
  const vista = fechaVista(valor);
  return (
    <View style={styles.campo}>
      <Text variant="caption" strong tone="muted" aria-hidden>
        {label}
      </Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${label}: ${vista || 'sin fecha'}`}
        disabled={soloLectura}
        onPress={onPress}
        style={({ pressed }) => [styles.caja, pressed && styles.pulsada, soloLectura && styles.fija]}
      >
        <Text variant="headline" figures style={[styles.fecha, (!vista || soloLectura) && styles.gris]}>
          {vista || (soloLectura ? '' : 'dd/mm/aaaa')}
        </Text>
        {soloLectura ? null : <Icono name="calendar" size={18} color={tone.muted} />}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  campo: { gap: space.xs },
  caja: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: space.m,
    borderWidth: 1.5,
    borderColor: slate[400],
    borderRadius: radius.s,
    backgroundColor: tone.white,
  },
  pulsada: { backgroundColor: slate[100] },
  fija: { borderColor: slate[200], backgroundColor: slate[100] },
  fecha: { flex: 1, fontWeight: '400' },
  gris: { color: slate[500] },
});
