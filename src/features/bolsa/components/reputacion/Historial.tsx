import { StyleSheet, View } from 'react-native';

import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { slate, space } from '@/shared/ui/theme/tokens';

import { formatearFechaCorta } from '../../rules/tiempo';
import type { ReputacionBolsa } from '../../services/reputacion';
import { disposicion } from '../disposicion';
import { EstadoContratoChip } from '../EstadoContratoChip';

/** The terms that closed last, and how. */
export const Historial = ({ plazos }: { plazos: ReputacionBolsa['historial'] }) => (
  <Card variant="outlined" style={styles.tarjeta}>
    <TituloSeccion capitals>ÚLTIMOS PLAZOS</TituloSeccion>
    {plazos.length === 0 ? (
      <Text tone="muted" style={styles.plazo}>
        Aún no has cerrado ningún plazo.
      </Text>
    ) : null}
    {plazos.map(({ alumno, fecha, resultado }, i) => (
      <View key={i} accessible style={[disposicion.suelta, styles.plazo, i > 0 && styles.linea]}>
        <Text numberOfLines={1} style={styles.alumno}>
          {alumno}
        </Text>
        <View style={disposicion.fila}>
          <Text variant="caption" tone="muted" figures>
            {formatearFechaCorta(fecha)}
          </Text>
          <EstadoContratoChip estado={resultado} />
        </View>
      </View>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  tarjeta: { paddingBottom: space.xs },
  plazo: { paddingVertical: space.m },
  // A long name is cut, but not to nothing: on a small phone the result goes below it.
  alumno: { flexGrow: 1, flexBasis: 120 },
  linea: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: slate[200] },
});
