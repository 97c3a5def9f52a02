import { StyleSheet, View } from 'react-native';

import { Button } from '../basics/Button';
import { Icono } from '../basics/Icono';
import { Text } from '../basics/Text';
import { space, tone } from '../theme/tokens';

interface SinActualizarProps {
  onRetry: () => unknown;
  loading: boolean;
}

/** Stands above content that could not be fetched again: what is there may be old. */
export const SinActualizar = ({ onRetry, loading }: SinActualizarProps) => (
  <View style={styles.line} accessibilityLiveRegion="polite">
    <Icono name="cloud-off" size={16} color={tone.muted} />
    <Text variant="caption" tone="muted" style={styles.text}>
      No se pudo actualizar.
    </Text>
    <Button variant="ghost" size="sm" loading={loading} onPress={() => void onRetry()}>
      Reintentar
    </Button>
  </View>
);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    paddingLeft: space.m,
  },
  text: { flexShrink: 1, marginLeft: space.s },
});
