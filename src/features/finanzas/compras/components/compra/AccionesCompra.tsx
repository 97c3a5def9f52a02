/*
 * Shows the buttons to pay and to edit a purchase, as far as the given acciones allow, and the
 * reason when editing is barred. It decides no permission itself and hands both presses to the
 * parent.
 */
import { StyleSheet, View } from 'react-native';

import type { accionesPermitidas } from '@/features/finanzas/base';
import { euros } from '@/shared/format/euros';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

interface AccionesCompraProps {
  acciones: ReturnType<typeof accionesPermitidas>;
  /**
   * Used only in the payment button's hint; whether that button appears depends on registrarPago,
   * not on this amount.
   */
  pendiente: number;
  reabriendo: boolean;
  onPagar: () => void;
  onEditar: () => void;
}

export function AccionesCompra({ acciones, pendiente, reabriendo, onPagar, onEditar }: AccionesCompraProps) {
  // editar decides whether the edit button is there, and motivoNoEditar whether it is disabled.
  // The reason is also written below, even where the button is absent.
  const { registrarPago, editar, motivoNoEditar } = acciones;
  return (
    <>
      <View style={styles.botones}>
        {registrarPago ? (
          <Button
            size="lg"
            accessibilityHint={`Pendiente ${euros(pendiente)}`}
            style={[styles.boton, styles.principal]}
            onPress={onPagar}
          >
            Registrar pago
          </Button>
        ) : null}
        {editar ? (
          <Button
            size="lg"
            variant="outline"
            icon="edit-2"
            accessibilityLabel="Editar la factura"
            accessibilityHint={motivoNoEditar ?? 'Reabre el asiento y vuelve a la revisión'}
            loading={reabriendo && 'icon'}
            disabled={motivoNoEditar !== null}
            style={styles.boton}
            onPress={onEditar}
          >
            Editar
          </Button>
        ) : null}
      </View>
      {motivoNoEditar ? (
        <Text variant="caption" tone="muted" style={styles.motivo}>
          {motivoNoEditar}
        </Text>
      ) : null}
    </>
  );
}

/**
 * With both buttons on one line, spare width is shared 4 to 1: of 50 points the payment takes 40
 * and the edit button 10. A button alone on its line grows to fill it.
 */
const styles = StyleSheet.create({
  botones: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  boton: { flexGrow: 1, paddingHorizontal: space.m },
  principal: { flexGrow: 4 },
  motivo: { textAlign: 'center' },
});
