/*
 * Draws the foot of the new invoice form: the total, and under it the buttons for the preview and
 * the approval. It decides nothing itself: amounts, busy flags and handlers come from the parent,
 * and each press is handed straight back to it.
 */
import { StyleSheet, View } from 'react-native';

import { euros } from '@/shared/format/dinero';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

interface PieVentaNuevaProps {
  total: number;
  /**
   * Takes the place of the usual accessibility hint on the approval button when not null. It does
   * not switch the button off; that is up to `disabled`.
   */
  bloqueo: string | null;
  /**
   * Applies to both buttons at once.
   */
  disabled: boolean;
  /**
   * Turns on the loading state of the preview button alone; `emitiendo` does the same for the
   * approval.
   */
  previendo: boolean;
  emitiendo: boolean;
  onVistaPrevia: () => void;
  onAprobar: () => void;
}

export const PieVentaNueva = ({
  total,
  bloqueo,
  disabled,
  previendo,
  emitiendo,
  onVistaPrevia,
  onAprobar,
}: PieVentaNuevaProps) => (
  <>
    <View style={styles.fila}>
      <Text tone="muted">Total</Text>
      <Text variant="title" figures numberOfLines={1} adjustsFontSizeToFit style={styles.total}>
        {euros(total)}
      </Text>
    </View>
    <View style={[styles.fila, styles.botones]}>
      <Button
        variant="outline"
        size="lg"
        icon="eye"
        accessibilityHint="Abre el PDF como borrador, sin emitir"
        loading={previendo && 'icon'}
        disabled={disabled}
        style={styles.boton}
        onPress={onVistaPrevia}
      >
        Vista previa
      </Button>
      <Button
        size="lg"
        icon="check"
        accessibilityHint={bloqueo ?? 'Emite la factura con el siguiente número de la serie'}
        loading={emitiendo && 'icon'}
        disabled={disabled}
        style={styles.boton}
        onPress={onAprobar}
      >
        Aprobar
      </Button>
    </View>
  </>
);

/**
 * The buttons keep their natural width as flex basis, so `flexWrap` can put the second on a row of
 * its own when both do not fit; with `flex: 1` the basis would be 0. The total stays on one line
 * and shrinks its letters instead.
 */
const styles = StyleSheet.create({
  fila: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  total: { flex: 1, textAlign: 'right' },
  botones: { flexWrap: 'wrap' },
  boton: { flexGrow: 1, flexShrink: 1, paddingHorizontal: space.s },
});
