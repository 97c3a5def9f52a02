import { StyleSheet, View } from 'react-native';

import type { NombreIcono } from '@/shared/ui/basics/Icono';
import { slate } from '@/shared/ui/theme/tokens';

import { formatFechaCorta } from '../../rules/formato';
import {
  cuentaAtras,
  progresoVencimiento,
  type Vencimiento,
  vencimientoVisual,
} from '../../rules/vencimientos';
import { Baldosa } from './Baldosa';

interface VencimientoCuentaAtrasProps extends Omit<Vencimiento, 'tipo'> {
  icono: NombreIcono;
  onPress?: () => void;
  accion: string;
}

/** How long a deadline has left, with a bar that fills during its last year. */
export function VencimientoCuentaAtras({
  estado,
  dias,
  fecha,
  femenino,
  ...baldosa
}: VencimientoCuentaAtrasProps) {
  const { color } = vencimientoVisual(estado);
  return (
    <Baldosa {...baldosa} valor={cuentaAtras(dias, femenino)} color={color} nota={formatFechaCorta(fecha)}>
      <View style={styles.barra}>
        <View style={{ width: `${progresoVencimiento(dias) * 100}%`, backgroundColor: color }} />
      </View>
    </Baldosa>
  );
}

const styles = StyleSheet.create({
  barra: {
    flexDirection: 'row',
    overflow: 'hidden',
    height: 4,
    borderRadius: 2,
    backgroundColor: slate[200],
  },
});
