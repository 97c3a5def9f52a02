/*
 * Shows one payment as a pressable card: recipient, method and amount, then the concept if there
 * is one, then the date. The method is used twice, in lower case to find the icon and word by word
 * for the text. A badge appears when the payment has a `recibo_id`. The amount has a fixed colour
 * that does not depend on its sign.
 */
import { StyleSheet, View } from 'react-native';

import { formatCurrency } from '@/shared/format/dinero';
import { enTabla } from '@/shared/format/tabla';
import { capitalizeFirst } from '@/shared/format/texto';
import { formatPgFecha } from '@/shared/format/timestamp';
import { CardPulsable } from '@/shared/ui/basics/CardPulsable';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { signal, slate, space, tone } from '@/shared/ui/theme/tokens';

import type { Pago } from '../../services/pagos';

/**
 * The keys must be in lower case, because the method is lowered before the lookup. `satisfies`
 * checks each value against the icon names and still keeps the exact keys in the type.
 */
const ICONOS = {
  efectivo: 'material:payments',
  transferencia: 'material:swap-horiz',
  bizum: 'material:smartphone',
  cheque: 'material:request-quote',
} satisfies Record<string, NombreIcono>;

/**
 * A method of three words is split at its spaces, passed word by word to `capitalizeFirst` and
 * joined again. When it is null or undefined, the optional chain skips all of these steps and
 * "N/A" is shown.
 */
export function PagoCard({ pago, onPress }: { pago: Pago; onPress: () => void }) {
  // "Bizum" is looked up as `bizum`. A missing method reaches `enTabla` as undefined, and whatever
  // yields no icon there gets the credit card.
  const icono = enTabla(ICONOS, pago.metodo_pago?.toLowerCase()) ?? 'material:credit-card';
  return (
    <CardPulsable onPress={onPress} style={styles.tarjeta}>
      <View style={styles.linea}>
        <View style={styles.disco}>
          <Icono name={icono} color={KovriColors.blue} />
        </View>
        <View style={styles.ancho}>
          <Text strong numberOfLines={1}>
            {pago.nombre_destinatario ?? 'Destinatario'}
          </Text>
          <Text variant="caption" tone="muted">
            {pago.metodo_pago?.split(' ').map(capitalizeFirst).join(' ') ?? 'N/A'}
          </Text>
        </View>
        <Text strong figures style={styles.importe}>
          {formatCurrency(pago.importe)}
        </Text>
      </View>
      {pago.concepto ? (
        <Text tone="muted" numberOfLines={2}>
          {pago.concepto}
        </Text>
      ) : null}
      <View style={[styles.linea, styles.pie]}>
        <Text variant="caption" tone="muted" figures style={styles.ancho}>
          {formatPgFecha(pago.fecha)}
        </Text>
        {pago.recibo_id ? (
          <Insignia icon="material:receipt" color={tone.success} background={tone.successSoft}>
            Con recibo
          </Insignia>
        ) : null}
      </View>
    </CardPulsable>
  );
}

/**
 * `ancho` takes the free width in both lines, which pushes the amount and the receipt badge to the
 * right end.
 */
const styles = StyleSheet.create({
  tarjeta: { gap: space.s, paddingBottom: space.m },
  linea: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  disco: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: tone.navySoft,
  },
  ancho: { flex: 1 },
  importe: { color: signal.bad },
  pie: { paddingTop: space.s, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: slate[200] },
});
