/*
 * Heads the detail of a bank movement with its concept, account, signed amount, date and later
 * balance, and ends in the ring of what is reconciled. It holds no state: all of it is worked out
 * at each render from the movement and the list of accounts, and gaps in the data get a substitute
 * text or are left out.
 */
import { StyleSheet, View } from 'react-native';

import type { CuentaBancaria } from '@/features/finanzas/base';
import { fechaCorta } from '@/shared/format/diasContables';
import { formatoEuro } from '@/shared/format/dinero';
import { unir } from '@/shared/format/texto';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space } from '@/shared/ui/theme/tokens';

import { ROJO_SALIDA, VERDE_ENTRADA } from '../../rules/colores';
import type { MovimientoBanco } from '../../services/registros';
import { AnilloConciliado } from './AnilloConciliado';

interface CabeceraMovimientoProps {
  movimiento: MovimientoBanco;
  /** To name its account when the movement does not. */
  cuentas: CuentaBancaria[];
}

export function CabeceraMovimiento({ movimiento, cuentas }: CabeceraMovimientoProps) {
  // The balance is tested against null and not for truth, so an account left at exactly 0 still
  // shows its balance. A concept of blanks only counts as none.
  const { concepto, cuenta_id, fecha, saldo_posterior, conciliado } = movimiento;
  // The movement's own account wins. If it has none and the list does not hold the id either,
  // perhaps because it is still loading, the line falls back to the bare id, as in "Cuenta 7".
  const cuenta = movimiento.cuenta ?? cuentas.find(({ id }) => id === cuenta_id);
  // Asks for the sign in the text, so that direction does not hang on colour alone. An amount of 0
  // takes the colour of money coming in, as only negatives are red.
  const importe = formatoEuro(movimiento.importe, { signo: true });
  return (
    <Card style={styles.tarjeta}>
      <View>
        <Text variant="headline">{concepto?.trim() || 'Sin concepto'}</Text>
        <Text variant="caption" tone="muted" numberOfLines={1}>
          {cuenta ? unir(cuenta.nombre, cuenta.iban_mascarado) : `Cuenta ${cuenta_id}`}
        </Text>
      </View>
      <View>
        <Text
          variant="display"
          figures
          numberOfLines={1}
          adjustsFontSizeToFit
          accessibilityLabel={`Importe ${importe}`}
          style={{ color: movimiento.importe < 0 ? ROJO_SALIDA : VERDE_ENTRADA }}
        >
          {importe}
        </Text>
        <View style={styles.datos}>
          <Text variant="caption" tone="muted">
            {fechaCorta(fecha)}
          </Text>
          {saldo_posterior === null ? null : (
            <Text variant="caption" tone="muted" figures>
              {`Saldo después: ${formatoEuro(saldo_posterior)}`}
            </Text>
          )}
        </View>
      </View>
      <View style={styles.raya} />
      <AnilloConciliado pct={conciliado.pct} restante={conciliado.restante} />
    </Card>
  );
}

const styles = StyleSheet.create({
  tarjeta: { gap: space.m },
  datos: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: space.m },
  raya: { height: StyleSheet.hairlineWidth, backgroundColor: slate[200] },
});
