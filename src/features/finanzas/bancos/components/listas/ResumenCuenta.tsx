/*
 * Sums up one account in a card: its number and bank balance, the count of pending movements, and
 * the date last loaded. The caller decides whether the account is late, and that flag only changes
 * the weight and tone of the date.
 */
import { StyleSheet, View } from 'react-native';

import { type CuentaBancaria, Importe } from '@/features/finanzas/base';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space } from '@/shared/ui/theme/tokens';

import { textoUltimoCargado } from '../../rules/listas';

/** The account above its movements. */
export const ResumenCuenta = ({ cuenta, atrasada }: { cuenta: CuentaBancaria; atrasada: boolean }) => (
  <Card style={styles.card}>
    <View style={styles.linea}>
      <View style={styles.saldo}>
        <Text variant="caption" tone="muted" figures numberOfLines={1}>
          {cuenta.iban_mascarado ?? cuenta.cuenta_codigo}
        </Text>
        <Importe variant="title" valor={cuenta.saldo_banco} />
      </View>
      <View accessible style={styles.pendientes}>
        <Text variant="headline" figures>
          {cuenta.movimientos_pendientes}
        </Text>
        <Text variant="caption" tone="muted">
          pendientes
        </Text>
      </View>
    </View>
    <Text variant="caption" strong={atrasada} tone={atrasada ? 'warning' : 'muted'}>
      {textoUltimoCargado(cuenta.fecha_saldo_banco)}
    </Text>
  </Card>
);

/**
 * The `pendientes` box is marked `accessible` where it is used, so the figure and its word are
 * read as one item. The balance side takes the free width, which leaves the box as wide as its
 * content.
 */
const styles = StyleSheet.create({
  card: { gap: space.s },
  linea: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  saldo: { flex: 1 },
  pendientes: {
    alignItems: 'center',
    paddingVertical: space.xs,
    paddingHorizontal: space.s,
    borderRadius: radius.s,
    backgroundColor: slate[100],
  },
});
