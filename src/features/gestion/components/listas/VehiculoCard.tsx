/*
 * Shows a fleet vehicle as a row with a truck in the disc, the plate as heading, a secondary name,
 * and badges for its permit and type. The layout of disc and lines comes from `FilaConDisco`; this
 * component only fills it.
 */
import { StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { space, tone } from '@/shared/ui/theme/tokens';

import type { VehiculoFlota } from '../../services/escuela';
import { FilaConDisco } from './FilaConDisco';

/**
 * Taken out once at module level, since both the markup and the styles use them.
 */
const { blue, softBlue, bgSoftBlue } = KovriColors;

export function VehiculoCard({ vehiculo }: { vehiculo: VehiculoFlota }) {
  // `marca` stands in only when `nombre` is null or undefined; an empty `nombre` is shown as it
  // is.
  const { matricula, nombre, marca, permiso, tipo_vehiculo: tipo } = vehiculo;
  // The outer test on `permiso || tipo` avoids an empty badge row, whose top margin and gap would
  // still take up space. Inside it each badge is tested again, because either may come alone.
  return (
    <FilaConDisco background={bgSoftBlue} sign={<Icono name="truck" size={22} color={softBlue} />}>
      <Text variant="headline" style={styles.plate}>
        {matricula}
      </Text>
      <Text variant="caption" tone="muted">
        {nombre ?? marca}
      </Text>
      {permiso || tipo ? (
        <View style={styles.badges}>
          {permiso ? (
            <Insignia color={tone.white} background={blue}>
              {permiso}
            </Insignia>
          ) : null}
          {tipo ? (
            <Insignia color={blue} background={bgSoftBlue}>
              {tipo}
            </Insignia>
          ) : null}
        </View>
      ) : null}
    </FilaConDisco>
  );
}

/**
 * Badges wrap to a second line when they do not fit beside each other.
 */
const styles = StyleSheet.create({
  plate: { color: blue },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s, marginTop: space.xs },
});
