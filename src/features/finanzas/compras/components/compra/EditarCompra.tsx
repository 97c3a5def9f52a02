import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

interface EditarCompraProps {
  /** Why it cannot be edited. */
  motivo: string | null;
  reabriendo: boolean;
  onPress: () => void;
}

export const EditarCompra = ({ motivo, reabriendo, onPress }: EditarCompraProps) => (
  <View style={styles.bloque}>
    <Button
      variant="outline"
      icon="edit-2"
      fullWidth
      accessibilityLabel="Editar la factura"
      accessibilityHint={motivo ?? 'Reabre el asiento y vuelve a la revisión'}
      loading={reabriendo && 'icon'}
      disabled={motivo !== null}
      onPress={onPress}
    >
      Editar
    </Button>
    {motivo ? (
      <Text variant="caption" tone="muted" style={styles.motivo}>
        {motivo}
      </Text>
    ) : null}
  </View>
);

const styles = StyleSheet.create({ bloque: { gap: space.s }, motivo: { textAlign: 'center' } });
