/*
 * Shows a centred headline and a text that brings its own colours, one for light and one for dark.
 */
import { Text } from '../Text';
import { space } from '../tokens';
import { View } from '../View';

export function Tema() {
  return (
    <View style={{ alignItems: 'center', gap: space.l, padding: space.xxl }}>
      <Text variant="headline">Esta pantalla no existe.</Text>
      <Text lightColor="#b91c1c" darkColor="#fca5a5">
        Con colores propios
      </Text>
    </View>
  );
}
