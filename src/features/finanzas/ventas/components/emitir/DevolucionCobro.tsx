/*
 * Asks whether the money collected on the original invoice is returned, and shows the date and the
 * account only when it is. The switch and the date live in the parent's form, while the choice of
 * account comes as a separate object.
 */
import { StyleSheet } from 'react-native';

import { type CuentaAElegir, ElegirCuenta } from '@/features/finanzas/base';
import { euros } from '@/shared/format/dinero';
import { Card } from '@/shared/ui/basics/Card';
import { FechaPicker } from '@/shared/ui/date/FechaPicker';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { FilaInterruptor } from '@/shared/ui/forms/FilaInterruptor';
import { space } from '@/shared/ui/theme/tokens';

import type { FormularioRectificativa } from '../../rules/formularioRectificativa';
import type { Venta } from '../../services/registros';

interface DevolucionCobroProps {
  /**
   * Its collected amount appears in the help text, and its date is the earliest day for the
   * refund; a sale without a date sets no lower limit. The picker is also told to stop at today.
   */
  venta: Venta;
  form: FormularioRectificativa;
  /**
   * Takes only the field that changed. Switching the refund off sends devolver alone, so the date
   * is not cleared from here.
   */
  cambiar: (cambios: Partial<FormularioRectificativa>) => void;
  cuentas: CuentaAElegir;
  /** Of the account. */
  error: string | null;
  /**
   * Applies to the switch, the date and the account alike.
   */
  disabled: boolean;
}

/** Whether what was collected goes back to the client, on which day and from which account. */
export const DevolucionCobro = ({ venta, form, cambiar, cuentas, error, disabled }: DevolucionCobroProps) => (
  <Card style={styles.card}>
    <FilaInterruptor
      label="Devolver el cobro"
      help={`La original tiene ${euros(venta.cobrado)} cobrados. Si se devuelve, se asienta la salida del banco.`}
      value={form.devolver}
      onChange={(devolver) => cambiar({ devolver })}
      disabled={disabled}
    />
    {form.devolver ? (
      <>
        <FechaPicker
          label="Fecha de la devolución"
          numerica
          maxHoy
          minFecha={venta.fecha ?? undefined}
          value={form.fechaDevolucion}
          onChange={(fechaDevolucion) => cambiar({ fechaDevolucion })}
          disabled={disabled}
        />
        <Etiqueta error={error}>
          <ElegirCuenta eleccion={cuentas} disabled={disabled} />
        </Etiqueta>
      </>
    ) : null}
  </Card>
);

const styles = StyleSheet.create({ card: { gap: space.m, padding: space.m } });
