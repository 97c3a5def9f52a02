/*
 * Shows one employee as a pressable row with portrait, name, DNI, state and company. Everything
 * drawn comes from the `employee` given, and what a press does is left to the parent.
 */
import { StyleSheet, View } from 'react-native';

import { CardPulsable } from '@/shared/ui/basics/CardPulsable';
import { Imagen } from '@/shared/ui/basics/Imagen';
import { Text } from '@/shared/ui/basics/Text';
import { signal, slate, space } from '@/shared/ui/theme/tokens';

import { inicialesDe } from '../../rules/personal';
import type { Employee } from '../../services/personal';
import { LineaIcono } from '../LineaIcono';

/**
 * Word and colour are kept in one object, so the dot and the text beside it cannot disagree.
 */
const ACTIVO = { texto: 'Activo', color: signal.good };
const BAJA = { texto: 'Baja', color: signal.bad };

export function EmployeeCard({ employee, onPress }: { employee: Employee; onPress: () => void }) {
  // The portrait address is also the recycling key, so a row reused for another employee changes
  // both together. When it is null or empty, only the initials are drawn.
  const { full_name, dni, empresa_nombre, portrait_url } = employee;
  // Only null counts as active. Any date gives "Baja" without being compared with today.
  const { texto, color } = employee.fecha_baja === null ? ACTIVO : BAJA;
  return (
    <CardPulsable onPress={onPress} style={styles.tarjeta}>
      {/* The initials stand below the photo until it has come, and when it does not. */}
      <View aria-hidden style={styles.retrato}>
        <Text strong tone="muted" maxFontSizeMultiplier={1.2}>
          {inicialesDe(full_name)}
        </Text>
        {portrait_url ? (
          <Imagen
            source={{ uri: portrait_url }}
            recyclingKey={portrait_url}
            style={StyleSheet.absoluteFill}
          />
        ) : null}
      </View>
      <View style={styles.datos}>
        <Text strong numberOfLines={1}>
          {full_name}
        </Text>
        <View style={styles.linea}>
          <Text variant="caption" tone="muted" style={styles.datos}>
            {dni}
          </Text>
          <View style={[styles.punto, { backgroundColor: color }]} />
          <Text variant="caption" strong style={{ color }}>
            {texto}
          </Text>
        </View>
        <LineaIcono icon="material:business" text={empresa_nombre} />
      </View>
    </CardPulsable>
  );
}

/**
 * The radius of 24 is half the side of 48, and the hidden overflow cuts the photo to that circle.
 * `datos` serves twice: it widens the text column, and within the line it stretches the DNI so
 * that dot and state sit at the right end.
 */
const styles = StyleSheet.create({
  tarjeta: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  retrato: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    width: 48,
    height: 48,
    borderRadius: 24,
    backgroundColor: slate[200],
  },
  datos: { flex: 1 },
  linea: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  punto: { width: 8, height: 8, borderRadius: 4 },
});
