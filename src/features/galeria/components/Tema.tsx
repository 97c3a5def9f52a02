/*
 * Shows a headline and a text with its own light and dark colours, on the shared View instead of
 * React Native's.
 */
import { Text } from '@/shared/ui/basics/Text';
import { View } from '@/shared/ui/basics/View';
import { space } from '@/shared/ui/theme/tokens';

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
