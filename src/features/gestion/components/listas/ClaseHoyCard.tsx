/*
 * Shows one of today's classes as a row: its times on the left, then the student with the state of
 * the class, and below them a line joining teacher, vehicle and type. The state is looked up in
 * two tables, one for its wording and one for its colour, and each lookup has its own fallback.
 */
import { StyleSheet, View } from 'react-native';

import { enTabla } from '@/shared/format/tabla';
import { unir } from '@/shared/format/texto';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

import type { ClaseHoy } from '../../services/hoy';

/**
 * A state missing from this table is shown as its raw value, so a new one stays visible before it
 * has a label.
 */
const ESTADO_CLASE_HOY_LABELS = {
  confirmada: 'Confirmada',
  borrador: 'Por confirmar',
  finalizada: 'Dada',
  en_curso: 'En curso',
};

/**
 * `finalizada` has no entry and falls back to `muted`: it reads "Dada" in grey, while `en_curso`
 * reads "En curso" in the accent colour.
 */
const TONOS = { confirmada: 'success', borrador: 'warning', en_curso: 'accent' } as const;

/**
 * `accessible` makes the card a single element for screen readers. A missing end time leaves out
 * its line.
 */
export const ClaseHoyCard = ({ clase }: { clase: ClaseHoy }) => (
  <Card accessible style={styles.card}>
    <View style={styles.horas}>
      <Text strong figures>
        {clase.inicio}
      </Text>
      {clase.fin ? (
        <Text variant="caption" tone="muted" figures>
          {clase.fin}
        </Text>
      ) : null}
    </View>
    <View style={styles.resto}>
      <View style={styles.linea}>
        <Text strong numberOfLines={1} style={styles.resto}>
          {clase.alumno ?? 'Sin alumno'}
        </Text>
        <Text variant="caption" strong tone={enTabla(TONOS, clase.estado) ?? 'muted'}>
          {enTabla(ESTADO_CLASE_HOY_LABELS, clase.estado) ?? clase.estado}
        </Text>
      </View>
      <Text variant="caption" tone="muted" numberOfLines={1}>
        {unir(clase.profesor, clase.vehiculo, clase.tipo)}
      </Text>
    </View>
  </Card>
);

/**
 * `resto` serves twice: for the column beside the times, and for the name, which then pushes the
 * state to the right edge.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: space.m, padding: space.m },
  horas: { minWidth: 44 },
  resto: { flex: 1 },
  linea: { flexDirection: 'row', alignItems: 'center', gap: space.s },
});
