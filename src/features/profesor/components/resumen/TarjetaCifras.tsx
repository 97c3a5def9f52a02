/*
 * Draws a pressable card with the figures of one period. The hours and the number of classes given
 * come from a single totalesDe call, while the line on what was planned is written by
 * textoDeCuantas from the same period.
 */
import { Pressable, StyleSheet } from 'react-native';

import { fmtHoras, totalesDe } from '@/features/agenda';
import { contar } from '@/shared/format/texto';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

import type { Periodo } from '../../rules/resumen';
import { textoDeCuantas } from '../../rules/textos';

interface TarjetaCifrasProps {
  titulo: string;
  periodo: Periodo;
  /**
   * The instant up to which totalesDe counts, handed in by the parent so that cards drawn together
   * can share it.
   */
  ahora: number;
  /** In hours. */
  vacaciones?: number;
  onPress: () => void;
}

/** The hours of a day or a month, and how much of what was planned has been given. */
export function TarjetaCifras({ titulo, periodo, ahora, vacaciones = 0, onPress }: TarjetaCifrasProps) {
  const { horas, dadas } = totalesDe(periodo, ahora);
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.mitad, pressed && styles.pulsada]}
    >
      <Card variant="outlined" style={styles.tarjeta}>
        <Text variant="caption" strong tone="muted">
          {titulo}
        </Text>
        <Text variant="title" figures>
          {fmtHoras(horas)}
        </Text>
        <Text strong>{contar(dadas, 'impartida')}</Text>
        <Text variant="caption" tone="muted">
          {textoDeCuantas(periodo)}
        </Text>
        {vacaciones > 0 ? (
          <Text variant="caption" tone="success">{`+${fmtHoras(vacaciones)} vacaciones`}</Text>
        ) : null}
      </Card>
    </Pressable>
  );
}

/**
 * mitad gives cards side by side an equal width, and flexGrow lets the shorter one fill the
 * height, for instance when the other has a holiday line.
 */
const styles = StyleSheet.create({
  mitad: { flex: 1 },
  pulsada: { opacity: 0.7 },
  tarjeta: { flexGrow: 1, padding: space.m },
});
