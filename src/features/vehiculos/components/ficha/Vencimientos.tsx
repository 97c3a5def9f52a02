/*
 * Lists when a vehicle's ITV and insurance expire, each as a date with a coloured badge. The dates
 * and states come from vehiculo, so both rows can be drawn before detalle is there. The warning
 * about the last inspection and the upload button depend on detalle, and appear between the rows
 * once it allows them.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { FilaDato } from '@/shared/ui/basics/FilaDato';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { space } from '@/shared/ui/theme/tokens';

import { formatFechaCorta } from '../../rules/formato';
import { avisoUltimaItv } from '../../rules/itv';
import { vencimientoVisual } from '../../rules/vencimientos';
import type { Vehiculo, VehiculoDetalle } from '../../services/registros';

interface VencimientosProps {
  vehiculo: Vehiculo;
  detalle: VehiculoDetalle | undefined;
  /**
   * Reachable only while detalle.acciones.subir_itv is true, since the button is not drawn
   * otherwise.
   */
  onSubirItv: () => void;
}

export function Vencimientos({ vehiculo, detalle, onSubirItv }: VencimientosProps) {
  // Stays undefined without detalle; a falsy result of the rule hides the warning too.
  const aviso = detalle && avisoUltimaItv(detalle.ultima_itv_resultado, detalle.ultima_itv_fecha);
  return (
    <View>
      <TituloSeccion>Vencimientos</TituloSeccion>
      <VencimientoRow label="ITV" fecha={vehiculo.vto_itv} estado={vehiculo.itv_estado} />
      {aviso ? (
        <Text variant="caption" strong tone="danger" style={styles.bajoItv}>
          {`Última inspección: ${aviso}. Hay que volver a pasarla.`}
        </Text>
      ) : null}
      {detalle?.acciones.subir_itv ? (
        <Button
          variant="outline"
          size="sm"
          icon="camera"
          accessibilityLabel="Subir ITV"
          onPress={onSubirItv}
          style={styles.bajoItv}
        >
          Subir ITV
        </Button>
      ) : null}
      <VencimientoRow divider label="Seguro" fecha={vehiculo.vto_seguro} estado={vehiculo.seguro_estado} />
    </View>
  );
}

interface VencimientoRowProps {
  label: string;
  fecha: string | null;
  estado: string | null;
  divider?: boolean;
}

/**
 * There are two labels here: the row's own travels inside fila to FilaDato, along with divider,
 * while the one from vencimientoVisual is the text of the badge.
 */
function VencimientoRow({ fecha, estado, ...fila }: VencimientoRowProps) {
  const { color, label } = vencimientoVisual(estado);
  // The background is the badge's colour with 1A added as its alpha, 26 of 255 or about 10%. This
  // needs a six-digit hex colour: #112233 becomes #1122331A, but a named or rgb() colour would
  // give an invalid string.
  const valor = (
    <View style={styles.valor}>
      <Text figures>{formatFechaCorta(fecha)}</Text>
      <Insignia icon="material:fiber-manual-record" color={color} background={`${color}1A`}>
        {label}
      </Insignia>
    </View>
  );
  return <FilaDato {...fila} value={valor} />;
}

const styles = StyleSheet.create({
  bajoItv: { alignSelf: 'flex-start', marginBottom: space.m },
  valor: { flexDirection: 'row', alignItems: 'center', gap: space.s },
});
