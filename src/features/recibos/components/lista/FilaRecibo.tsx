/*
 * Draws one receipt of the list as a pressable card: number, delivery date and state on top, then
 * receiver, concept and amount. It only reads the receipt and reports the tap through onPress, so
 * the list decides where that leads.
 */
import { StyleSheet, View } from 'react-native';

import { importeRecibo } from '@/shared/format/dinero';
import { formatPgFecha } from '@/shared/format/timestamp';
import { CardPulsable } from '@/shared/ui/basics/CardPulsable';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space } from '@/shared/ui/theme/tokens';

import { SIN_DATO } from '../../rules/formato';
import type { Recibo } from '../../services/recibos';
import { EstadoRecibo } from '../EstadoRecibo';

/**
 * A missing date or receiver name shows SIN_DATO and keeps its place, while a missing DNI or
 * concept takes its line away, so cards differ in height. The concept is cut after two lines.
 */
export const FilaRecibo = ({ recibo, onPress }: { recibo: Recibo; onPress: () => void }) => (
  <CardPulsable onPress={onPress} style={styles.tarjeta}>
    <View style={styles.cabecera}>
      <View style={styles.ancho}>
        <Text strong figures>
          #{recibo.numero_recibo}
        </Text>
        <Text variant="caption" tone="muted" figures>
          {formatPgFecha(recibo.fecha_entrega) || SIN_DATO}
        </Text>
      </View>
      <EstadoRecibo estado={recibo.estado} />
    </View>
    <View>
      <View style={styles.linea}>
        <Icono name="user" size={ICONO} color={slate[500]} />
        <Text style={styles.ancho}>{recibo.nombre_receptor ?? SIN_DATO}</Text>
      </View>
      {recibo.dni_receptor ? (
        <Text variant="caption" tone="muted" style={styles.dni}>
          {recibo.dni_receptor}
        </Text>
      ) : null}
    </View>
    {recibo.concepto ? (
      <Text tone="muted" numberOfLines={2}>
        {recibo.concepto}
      </Text>
    ) : null}
    <View style={[styles.linea, styles.pie]}>
      <Text variant="headline" figures style={styles.ancho}>
        {importeRecibo(recibo.importe)}
      </Text>
      <Icono name="chevron-right" color={slate[400]} />
    </View>
  </CardPulsable>
);

/**
 * Shared by the icon and the indent of the DNI. It must stay above the styles, which read it as
 * the module loads; the component reads it only when it renders.
 */
const ICONO = 16;

/**
 * The indent of dni is the icon's 16 plus the gap of linea, which puts the DNI right under the
 * name. Change that gap and the indent has to follow.
 */
const styles = StyleSheet.create({
  tarjeta: { gap: space.s, paddingVertical: space.m },
  cabecera: { flexDirection: 'row', alignItems: 'flex-start', gap: space.s },
  linea: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  ancho: { flex: 1 },
  dni: { marginLeft: ICONO + space.s },
  pie: { paddingTop: space.s, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: slate[200] },
});
