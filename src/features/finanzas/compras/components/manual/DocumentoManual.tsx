/*
 * Edits the supplier's number, the date and the due date of a purchase entered by hand. It holds
 * no state: values come from `form` and go back as partial changes. Changing the date also
 * recalculates the due date.
 */
import { StyleSheet, View } from 'react-native';

import { SeccionDocumento } from '@/features/finanzas/base';
import { FechaPicker } from '@/shared/ui/date/FechaPicker';
import { Campo } from '@/shared/ui/forms/Campo';
import { space } from '@/shared/ui/theme/tokens';

import type { CompraManual } from '../../rules/compraManual';
import { conFecha } from '../../rules/formulario';
import { CampoVencimiento } from '../CampoVencimiento';

interface DocumentoManualProps {
  form: CompraManual;
  /**
   * Receives just the fields that change; merging them into the form is up to the parent.
   */
  onChange: (cambios: Partial<CompraManual>) => void;
  disabled: boolean;
}

/** Number and dates of the supplier's invoice. */
export function DocumentoManual({ form, onChange, disabled }: DocumentoManualProps) {
  // Both dates go out in one change, so the form never holds the new date with the due date of the
  // old one. Just `vencimiento` is taken from what `conFecha` returns, so the `fechaRegistro`
  // added for the call does not reach the form.
  function cambiarFecha(fecha: string) {
    const { vencimiento } = conFecha({ ...form, fechaRegistro: '' }, fecha);
    onChange({ fecha, vencimiento });
  }

  return (
    <SeccionDocumento titulo="Documento">
      <View style={styles.campos}>
        <Campo
          label="Número del proveedor"
          accessibilityLabel="Número de la factura del proveedor"
          placeholder="F-2026-0455"
          autoCorrect={false}
          editable={!disabled}
          value={form.numero}
          onChangeText={(numero) => onChange({ numero })}
        />
        <FechaPicker
          label="Fecha"
          numerica
          maxHoy
          disabled={disabled}
          value={form.fecha}
          onChange={cambiarFecha}
        />
        <CampoVencimiento
          fecha={form.fecha}
          vencimiento={form.vencimiento}
          disabled={disabled}
          onChange={(vencimiento) => onChange({ vencimiento })}
        />
      </View>
    </SeccionDocumento>
  );
}

const styles = StyleSheet.create({ campos: { gap: space.m, paddingVertical: space.s } });
