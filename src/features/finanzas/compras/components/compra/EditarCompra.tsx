/*
 * Draws the edit button of a purchase with the reason it is off below it; `motivo` alone drives
 * the disabled state, the accessibility hint and the text, so the three cannot disagree.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { MotivoApagado } from '@/shared/ui/states/MotivoApagado';
import { space } from '@/shared/ui/theme/tokens';

interface EditarCompraProps {
  /** Why it cannot be edited. */
  motivo: string | null;
  reabriendo: boolean;
  onPress: () => void;
}

/**
 * The test is against null and not for truthiness: any string, even an empty one, disables the
 * button.
 */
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
    <MotivoApagado motivo={motivo} />
  </View>
);

const styles = StyleSheet.create({ bloque: { gap: space.s } });
