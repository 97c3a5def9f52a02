/*
 * Lists the instructor's closed terms in the order received, each with the student, the date and a
 * chip for the result. With no terms, a sentence takes the place of the rows, under the same
 * title.
 */
import { StyleSheet, View } from 'react-native';

import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { slate, space } from '@/shared/ui/theme/tokens';

import { useEstrecha } from '../../hooks/useEstrecha';
import { formatearFechaCorta } from '../../rules/tiempo';
import type { ReputacionBolsa } from '../../services/reputacion';
import { disposicion } from '../disposicion';
import { EstadoContratoChip } from '../EstadoContratoChip';

/** The terms that closed last, and how. */
export function Historial({ plazos }: { plazos: ReputacionBolsa['historial'] }) {
  // On a narrow screen the chip goes below the date, aligned right, which leaves more width for
  // the name. The name is cut to one line in either layout.
  const estrecha = useEstrecha();
  return (
    <Card variant="outlined" style={styles.tarjeta}>
      <TituloSeccion capitals>ÚLTIMOS PLAZOS</TituloSeccion>
      {plazos.length === 0 ? (
        <Text tone="muted" style={styles.plazo}>
          Aún no has cerrado ningún plazo.
        </Text>
      ) : null}
      {plazos.map(({ alumno, fecha, resultado }, i) => (
        <View key={i} accessible style={[disposicion.fila, styles.plazo, i > 0 && styles.linea]}>
          <Text numberOfLines={1} style={disposicion.resto}>
            {alumno}
          </Text>
          <View style={estrecha ? styles.apilado : disposicion.fila}>
            <Text variant="caption" tone="muted" figures>
              {formatearFechaCorta(fecha)}
            </Text>
            <EstadoContratoChip estado={resultado} />
          </View>
        </View>
      ))}
    </Card>
  );
}

/**
 * `linea` is applied from the second row on, so it separates rows without drawing one under the
 * title: three terms get two lines. `plazo` also pads the empty message, which keeps it at the
 * height of a row's text.
 */
const styles = StyleSheet.create({
  tarjeta: { paddingBottom: space.xs },
  plazo: { paddingVertical: space.m },
  apilado: { alignItems: 'flex-end', gap: space.xs },
  linea: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: slate[200] },
});
