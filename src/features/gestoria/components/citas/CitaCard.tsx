/*
 * Shows one appointment as a pressable row: start and end time on the left, a thin bar, then
 * client, state and service. The texts come from the shared rules in textos, which FichaCita uses
 * too, so list and detail word an appointment alike. Pressing only calls onPress; the card does
 * not know where it leads.
 */
import { StyleSheet, View } from 'react-native';

import { CardPulsable } from '@/shared/ui/basics/CardPulsable';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space } from '@/shared/ui/theme/tokens';

import { formatHora, nombreCliente, tipoServicioLabel } from '../../rules/citas/textos';
import type { Cita } from '../../services/citas';
import { EstadoCitaBadge } from './EstadoCitaBadge';

export function CitaCard({ cita, onPress }: { cita: Cita; onPress: () => void }) {
  // May come back empty. The service text is then left out together with its leading dot, so no
  // separator trails behind the state badge.
  const servicio = tipoServicioLabel(cita);
  return (
    <CardPulsable onPress={onPress} style={styles.card}>
      <View style={styles.horas}>
        <Text strong figures>
          {formatHora(cita.hora_inicio)}
        </Text>
        <Text variant="caption" tone="muted" figures>
          {formatHora(cita.hora_fin)}
        </Text>
      </View>
      <View style={styles.barra} />
      <View style={styles.datos}>
        <Text strong numberOfLines={1}>
          {nombreCliente(cita)}
        </Text>
        <View style={styles.linea}>
          <EstadoCitaBadge estado={cita.estado} />
          {servicio ? (
            <Text variant="caption" tone="muted" numberOfLines={1} style={styles.servicio}>
              · {servicio}
            </Text>
          ) : null}
        </View>
      </View>
    </CardPulsable>
  );
}

/**
 * minWidth on the hours keeps the bars of stacked cards in line. flex on datos bounds the width,
 * which lets a long client name be cut to one line, and flexShrink makes the service text give way
 * before the badge does.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: space.m, padding: space.m },
  horas: { alignItems: 'center', justifyContent: 'center', minWidth: 44 },
  barra: { width: 2, borderRadius: 1, backgroundColor: slate[200] },
  datos: { flex: 1, gap: space.xs },
  linea: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  servicio: { flexShrink: 1 },
});
