/*
 * Lays out a row with a text, an optional detail below it and an amount, and offers a plain
 * sentence for a list without rows. The caller can put its own elements at either end.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { euros } from '@/shared/format/dinero';
import { Text, type TextProps } from '@/shared/ui/basics/Text';
import { slate, space, touchTarget } from '@/shared/ui/theme/tokens';

interface FilaImporteProps {
  texto: string;
  /**
   * Null or an empty text leaves the row with its first line alone.
   */
  detalle: string | null;
  importe: number | null;
  tone?: TextProps['tone'];
  left?: ReactNode;
  right?: ReactNode;
}

/** A line or a payment of an invoice. Totals follow it, so each has a hairline below. */
export const FilaImporte = ({ texto, detalle, importe, tone, left, right }: FilaImporteProps) => (
  <View style={styles.row}>
    {left}
    <View style={styles.texts}>
      <Text>{texto}</Text>
      {detalle ? (
        <Text variant="caption" tone="muted">
          {detalle}
        </Text>
      ) : null}
    </View>
    <Text strong figures tone={tone}>
      {euros(importe)}
    </Text>
    {right}
  </View>
);

/**
 * Stands where the rows would be; the caller decides when the list is empty.
 */
export const SinFilas = ({ children }: { children: string }) => (
  <Text tone="muted" style={styles.none}>
    {children}
  </Text>
);

/**
 * `texts` takes the free width, which pushes the amount and `right` to the end of the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: touchTarget,
    paddingVertical: space.s,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: slate[200],
  },
  texts: { flex: 1 },
  none: { paddingVertical: space.s },
});
