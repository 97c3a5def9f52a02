/*
 * Lays out small pills of icon, label and value in a wrapping row. Entries without a value are
 * dropped first, so callers can list all they might show and pass null for what has not come yet;
 * the rest are drawn in order, tinted when they carry a tone.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space, tone as tones } from '@/shared/ui/theme/tokens';

interface Dato {
  icon: NombreIcono;
  label: string;
  /** The pill is left out when there is none. */
  value: string | null;
  /**
   * Needs a matching Soft colour in the tokens: 'danger' paints the pill with dangerSoft.
   */
  tone?: 'warning' | 'danger';
}

/** A row of pills, each a label with its value: balances, dates. Nothing when none has a value. */
export function Datos({ datos, style }: { datos: Dato[]; style?: StyleProp<ViewStyle> }) {
  // Drops null and the empty text alike; the text '0' stays.
  const conValor = datos.filter(({ value }) => value);
  if (conValor.length === 0) return null;
  return (
    <View style={[styles.fila, style]}>
      {conValor.map(({ icon, label, value, tone }, i) => (
        <View key={i} accessible style={[styles.dato, tone && { backgroundColor: tones[`${tone}Soft`] }]}>
          <Icono name={icon} size={16} color={tones[tone ?? 'muted']} />
          <View>
            <Text variant="caption" tone="muted">
              {label}
            </Text>
            <Text variant="caption" strong figures tone={tone}>
              {value}
            </Text>
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * A basis of 40% puts two pills on a row, as a third would need 120%; the minimum of 116 makes
 * them wrap sooner where space is short.
 */
const styles = StyleSheet.create({
  fila: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  dato: {
    flexGrow: 1,
    flexBasis: '40%',
    minWidth: 116,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    padding: space.s,
    borderRadius: radius.s,
    backgroundColor: slate[100],
  },
});
