import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

interface FilaChipsProps {
  children: ReactNode;
  /** How many rows match, at the right end. A 0 is not shown. */
  cuenta?: string | number | null;
  /** Spoken in place of `cuenta`. */
  cuentaLabel?: string;
}

export const FilaChips = ({ children, cuenta, cuentaLabel }: FilaChipsProps) => (
  <View style={styles.fila}>
    {children}
    {cuenta ? (
      <Text variant="caption" tone="muted" figures aria-label={cuentaLabel} style={styles.cuenta}>
        {cuenta}
      </Text>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  // The chips bring their own room above and below.
  fila: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 6,
    marginVertical: -space.xs,
  },
  cuenta: { marginLeft: 'auto', paddingRight: space.xs },
});
