import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Text } from '../basics/Text';
import { useAccent } from '../theme/Accent';
import { space } from '../theme/tokens';

interface CargandoProps {
  text?: string;
  color?: string;
}

/** Fills the place of content that is on its way. */
export function Cargando({ text, color }: CargandoProps) {
  const accent = useAccent(color);
  return (
    <View style={styles.frame} accessible accessibilityRole="progressbar" aria-label={text ?? 'Cargando'}>
      <ActivityIndicator size="large" color={accent} />
      {text ? <Text tone="muted">{text}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space.m, padding: space.xxl },
});
