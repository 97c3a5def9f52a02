import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';

import { Punto } from '../kit/Punto';

/** The name of a series behind a dot of its colour. */
export const Leyenda = ({ etiqueta, color }: { etiqueta: string; color: string }) => (
  <View style={styles.leyenda}>
    <Punto color={color} />
    <Text variant="caption" tone="muted">
      {etiqueta}
    </Text>
  </View>
);

const styles = StyleSheet.create({ leyenda: { flexDirection: 'row', alignItems: 'center', gap: 6 } });
