/*
 * Lays out a course's four totals as two pairs inside a card. The head count goes to its box as it
 * is, while the three amounts pass through eurosEnteros first. The caller must have ruled out
 * missing statistics, because the prop type excludes null and undefined.
 */
import { StyleSheet, View } from 'react-native';

import { eurosEnteros } from '@/shared/format/dinero';
import { Card } from '@/shared/ui/basics/Card';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { space } from '@/shared/ui/theme/tokens';

import type { CursoDetalle } from '../../services/cursos';
import { StatBox } from '../StatBox';

/** In two pairs, which stand side by side where there is room. */
export const EstadisticasCurso = ({ cifras }: { cifras: NonNullable<CursoDetalle['estadisticas']> }) => (
  <Card style={styles.card}>
    <TituloSeccion>Estadisticas</TituloSeccion>
    <View style={styles.cifras}>
      <View style={styles.par}>
        <StatBox label="Inscritos" value={cifras.total_inscritos} color={KovriColors.blue} />
        <StatBox label="Facturado" value={eurosEnteros(cifras.total_facturado)} color="#22c55e" />
      </View>
      <View style={styles.par}>
        <StatBox label="Cobrado" value={eurosEnteros(cifras.total_cobrado)} color={KovriColors.softBlue} />
        <StatBox label="Deuda" value={eurosEnteros(cifras.total_deuda)} color="#ef4444" />
      </View>
    </View>
  </Card>
);

/**
 * Two pairs need 2 x 200 = 400 of width. In a row 390 wide the second pair wraps below the first,
 * and flexGrow stretches each to the full 390; rowGap parts them only then.
 */
const styles = StyleSheet.create({
  card: { gap: space.m },
  cifras: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.m },
  par: { flexDirection: 'row', flexGrow: 1, flexBasis: 200 },
});
