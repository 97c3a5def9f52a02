/*
 * Draws one request as a card: its label, a badge for its state and a line of detail from
 * `detalleSolicitud`. The state picks the badge's text and colours from a table, and a pending
 * request alone gets the button to withdraw it. The withdrawal itself is left to the caller, which
 * passes `retirando` back in.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { space, tone } from '@/shared/ui/theme/tokens';

import { detalleSolicitud } from '../../rules/solicitud';
import type { Solicitud } from '../../services/solicitudes';

const ESTADOS = new Map([
  ['pendiente', { children: 'Pendiente', background: '#fef3c7', color: '#92400e' }],
  ['aprobada', { children: 'Aprobada', background: '#dcfce7', color: '#166534' }],
  ['rechazada', { children: 'Rechazada', background: '#fee2e2', color: '#991b1b' }],
]);
/**
 * The fallback for a state that `ESTADOS` lacks: 'aprobada' finds its green badge, while a value
 * outside the three keys is shown as withdrawn.
 */
const RETIRADA = { children: 'Retirada', background: '#f1f5f9', color: '#64748b' };

interface TarjetaSolicitudProps {
  solicitud: Solicitud;
  retirando: boolean;
  onRetirar: () => void;
}

export const TarjetaSolicitud = ({ solicitud, retirando, onRetirar }: TarjetaSolicitudProps) => (
  <Card variant="outlined" role="listitem" style={styles.tarjeta}>
    <View style={styles.cabecera}>
      <Text variant="headline" style={styles.etiqueta}>
        {solicitud.etiqueta}
      </Text>
      <Insignia {...(ESTADOS.get(solicitud.estado) ?? RETIRADA)} />
    </View>
    <Text variant="caption" tone="muted">
      {detalleSolicitud(solicitud)}
    </Text>
    {solicitud.estado === 'pendiente' ? (
      <Button
        variant="outline"
        icon="trash-2"
        accent={tone.danger}
        loading={retirando && 'icon'}
        onPress={onRetirar}
        style={styles.retirar}
      >
        Retirar
      </Button>
    ) : null}
  </Card>
);

/**
 * `flex: 1` on the label takes the width that the badge leaves, so a long label wraps instead of
 * pushing the badge out.
 */
const styles = StyleSheet.create({
  tarjeta: { gap: space.xs },
  cabecera: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  etiqueta: { flex: 1 },
  retirar: { alignSelf: 'flex-start', marginTop: space.s },
});
