/*
 * Tells the instructor their current ceiling, as a rank chip beside a sentence from the offer
 * rules, both drawn from the same status.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { tone } from '@/shared/ui/theme/tokens';

import { fraseTecho } from '../../rules/ofertas';
import { nombreCortoRango } from '../../rules/rangos';
import type { EstadoBolsa } from '../../services/estado';
import { disposicion } from '../disposicion';
import { RangoChip } from '../RangoChip';

/** The best rank that the instructor may publish, and what would raise it. */
export const TechoBanner = ({ estado }: { estado: EstadoBolsa }) => (
  <View style={[disposicion.caja, disposicion.suelta, styles.banner]}>
    <RangoChip
      rango={estado.techo_rango}
      label={`TECHO: ${nombreCortoRango(estado.techo_rango).toUpperCase()}`}
    />
    <Text variant="caption" tone="warning" style={styles.frase}>
      {fraseTecho(estado)}
    </Text>
  </View>
);

/**
 * The sentence asks for 180 points: where the chip leaves less than that, it wraps to the next
 * line and grows to fill it. The background here replaces the grey of `caja`, so `banner` has to
 * come last in the style list.
 */
const styles = StyleSheet.create({
  banner: { backgroundColor: tone.warningSoft },
  frase: { flexGrow: 1, flexBasis: 180 },
});
