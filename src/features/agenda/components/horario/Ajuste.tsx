import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

interface AjusteProps {
  label: string;
  /** Below the control. */
  nota?: string | false;
  children: ReactNode;
}

/** A control beside its name, which leaves a thumb room to scroll the sheet without touching it. */
export const Ajuste = ({ label, nota, children }: AjusteProps) => (
  <View style={styles.ajuste}>
    <View style={styles.fila}>
      <Text strong style={styles.label}>
        {label}
      </Text>
      <View style={styles.control}>{children}</View>
    </View>
    {nota ? (
      <Text variant="caption" tone="muted" style={[styles.control, styles.nota]}>
        {nota}
      </Text>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  ajuste: { gap: space.xs },
  fila: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.s },
  label: { flex: 1, maxWidth: 110 },
  control: { width: '58%', maxWidth: 280 },
  nota: { alignSelf: 'flex-end', textAlign: 'center' },
});
