/*
 * Draws a centred line that says the update failed, with a small button to try again. It keeps no
 * state: the caller decides when it appears and passes in whether a new try is running.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from './Button';
import { Icono } from './Icono';
import { Text } from './Text';
import { space, tone } from './tokens';

/**
 * While a new try runs, the button shows its spinner and is disabled, so a second press cannot
 * start another.
 */
interface SinActualizarProps {
  onReintentar: () => unknown;
  reintentando: boolean;
}

/** Stands above content that could not be fetched again: what is there may be old. */
export const SinActualizar = ({ onReintentar, reintentando }: SinActualizarProps) => (
  <View style={styles.line} accessibilityLiveRegion="polite">
    <Icono name="cloud-off" size={16} color={tone.muted} />
    <Text variant="caption" tone="muted" style={styles.text}>
      No se pudo actualizar.
    </Text>
    <Button variant="ghost" size="sm" loading={reintentando} onPress={() => void onReintentar()}>
      Reintentar
    </Button>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  text: { flexShrink: 1, marginLeft: space.s },
});
