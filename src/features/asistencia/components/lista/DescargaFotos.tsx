/*
 * A plain line with a spinner for the time the reference photos take to download; whoever renders
 * it decides when it shows and goes.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { space, tone } from '@/shared/ui/theme/tokens';

export const DescargaFotos = () => (
  <View style={styles.linea}>
    <ActivityIndicator size="small" color={tone.navy} />
    <Text variant="caption" tone="muted">
      Descargando fotos de referencia...
    </Text>
  </View>
);

const styles = StyleSheet.create({ linea: { flexDirection: 'row', alignItems: 'center', gap: space.s } });
