/*
 * Heads a receipt's detail with its number, state and amount; the amount in words follows only if
 * the receipt has it.
 */
import { StyleSheet, View } from 'react-native';

import { importeRecibo } from '@/shared/format/dinero';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

import type { Recibo } from '../../services/recibos';
import { EstadoRecibo } from '../EstadoRecibo';

/**
 * The number and the badge share the first line, and an empty state leaves the number alone there,
 * as `EstadoRecibo` then draws nothing.
 */
export const CabeceraRecibo = ({ recibo }: { recibo: Recibo }) => (
  <Card style={styles.tarjeta}>
    <View style={styles.linea}>
      <Text strong figures tone="muted" style={styles.numero}>
        #{recibo.numero_recibo}
      </Text>
      <EstadoRecibo estado={recibo.estado} />
    </View>
    <Text variant="display" figures>
      {importeRecibo(recibo.importe)}
    </Text>
    {recibo.importe_letras ? <Text tone="muted">{recibo.importe_letras}</Text> : null}
  </Card>
);

/**
 * `numero` takes the free width of the line, which pushes the badge to the far edge.
 */
const styles = StyleSheet.create({
  tarjeta: { gap: space.xs },
  linea: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  numero: { flex: 1 },
});
