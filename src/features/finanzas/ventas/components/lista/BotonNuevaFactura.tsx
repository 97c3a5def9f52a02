/*
 * Draws the button that starts a new invoice, if the profile may invoice. When writing is
 * unavailable the button stays in view but switched off, with the reason under it.
 */
import { StyleSheet, View } from 'react-native';

import { useEscrituraDisponible, useSociedad } from '@/features/finanzas/base';
import { Button } from '@/shared/ui/basics/Button';
import { MotivoApagado } from '@/shared/ui/states/MotivoApagado';
import { space } from '@/shared/ui/theme/tokens';

/** Not there for a profile that may not invoice. */
export function BotonNuevaFactura({ onPress }: { onPress: () => void }) {
  const { puedeFacturar } = useSociedad();
  // `motivo` is used twice: as the button's accessibility hint, and in `MotivoApagado` as the
  // visible explanation.
  const { disponible, motivo } = useEscrituraDisponible();
  // Must stay below both hooks, since React needs the same hooks to run in each render, also when
  // nothing is drawn.
  if (!puedeFacturar) return null;
  return (
    <View style={styles.bloque}>
      <Button
        size="lg"
        fullWidth
        icon="plus"
        disabled={!disponible}
        accessibilityLabel="Nueva factura"
        accessibilityHint={motivo ?? 'Emitir una factura a un cliente'}
        onPress={onPress}
      >
        Nueva factura
      </Button>
      <MotivoApagado motivo={motivo} />
    </View>
  );
}

const styles = StyleSheet.create({ bloque: { gap: space.xs } });
