import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { space, touchTarget } from '@/shared/ui/theme/tokens';

interface FilaChipsProps {
  children: ReactNode;
  /** How many rows match, at the right end. A 0 is not shown. */
  cuenta?: string | number | null;
  /** Spoken in place of `cuenta`. */
  cuentaLabel?: string;
}

/** The chips above a list. Where room is short they wrap, and the count keeps its place on the first line. */
export const FilaChips = ({ children, cuenta, cuentaLabel }: FilaChipsProps) => (
  <View style={styles.fila}>
    <View style={styles.chips}>{children}</View>
    {cuenta ? (
      <View style={styles.cuenta}>
        <Text variant="caption" tone="muted" figures aria-label={cuentaLabel}>
          {cuenta}
        </Text>
      </View>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  // The chips bring their own room above and below.
  fila: { flexDirection: 'row', alignItems: 'flex-start', gap: space.xs, marginVertical: -space.xs },
  chips: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: space.xs },
  cuenta: { justifyContent: 'center', minHeight: touchTarget },
});
