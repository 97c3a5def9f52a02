/*
 * Shows one labelled amount on a card that a screen reader takes as a single element. The spinner
 * needs both `cargando` and a missing number, so a refresh keeps the old figure on screen and 0
 * counts as a figure.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';

import { colors } from '@/shared/edition/colors';
import { formatoEuro } from '@/shared/format/dinero';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

import { Importe } from './Importe';

interface KpiProps {
  etiqueta: string;
  valor: number | null | undefined;
  cargando?: boolean;
}

/** One figure of a summary. It shares a row with its sisters. */
export const Kpi = ({ etiqueta, valor, cargando = false }: KpiProps) => (
  <Card accessible aria-label={`${etiqueta} ${formatoEuro(valor)}`} style={styles.kpi}>
    <Text variant="caption" tone="muted">
      {etiqueta}
    </Text>
    {cargando && typeof valor !== 'number' ? (
      <ActivityIndicator size="small" color={colors.primary} style={styles.espera} />
    ) : (
      <Importe valor={valor} />
    )}
  </Card>
);

/**
 * `flex: 1` lets cards in one row share its width equally.
 */
const styles = StyleSheet.create({
  kpi: { flex: 1, justifyContent: 'space-between', paddingVertical: space.m, paddingRight: space.xs },
  espera: { alignSelf: 'flex-start', height: 24 },
});
