/*
 * Draws one movement in a list, with its concept, signed-looking details and progress towards
 * being reconciled. `filaMovimiento` turns the record into ready texts and two flags, and the
 * component only maps those flags to icons and colours. The record itself is still needed for the
 * bar's percentage and for `onPress`, which gets it back whole.
 */
import { StyleSheet, View } from 'react-native';

import { IconoCirculo, TINTES } from '@/features/finanzas/base';
import { Barra } from '@/shared/ui/basics/Barra';
import { Fila } from '@/shared/ui/basics/Fila';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

import { COLOR_A_MEDIAS, COLOR_CONCILIADO, ROJO_SALIDA, VERDE_ENTRADA } from '../../rules/colores';
import { filaMovimiento } from '../../rules/listas';
import type { FilaMovimiento } from '../../services/registros';

/**
 * Each constant joins an icon to its tint and is spread straight into `IconoCirculo`, so the keys
 * must match that component's props. `as const` keeps the icon name a literal type.
 */
const CONCILIADO = { icono: 'check', ...TINTES.verde } as const;
const ENTRADA = { icono: 'arrow-down-left', ...TINTES.azul } as const;
const SALIDA = { icono: 'arrow-up-right', ...TINTES.rojo } as const;

interface MovimientoRowProps {
  mov: FilaMovimiento;
  onPress: (mov: FilaMovimiento) => void;
}

export function MovimientoRow({ mov, onPress }: MovimientoRowProps) {
  // What remains in `fila` are the display texts; `hablado` is the one given to the row as its
  // label.
  const { conciliado, entrada, ...fila } = filaMovimiento(mov);
  // Being reconciled wins over direction for the icon, but the amount keeps its direction's
  // colour: a reconciled entry shows a check and an amount in `VERDE_ENTRADA`.
  return (
    <Fila label={fila.hablado} hint="Abre el movimiento" style={styles.fila} onPress={() => onPress(mov)}>
      <IconoCirculo {...(conciliado ? CONCILIADO : entrada ? ENTRADA : SALIDA)} size={32} />
      <View style={styles.textos}>
        <View style={styles.linea}>
          <Text variant="caption" strong numberOfLines={2} style={styles.concepto}>
            {fila.concepto}
          </Text>
          <Text strong figures lightColor={entrada ? VERDE_ENTRADA : ROJO_SALIDA} style={styles.importe}>
            {fila.importe}
          </Text>
        </View>
        <View style={[styles.linea, styles.detalle]}>
          <Text variant="caption" tone="muted" figures>
            {fila.detalle}
          </Text>
          {fila.marca ? (
            <Text
              variant="caption"
              strong
              figures
              lightColor={conciliado ? COLOR_CONCILIADO : COLOR_A_MEDIAS}
              style={styles.marca}
            >
              {fila.marca}
            </Text>
          ) : null}
        </View>
        {/* The key: rows are reused, and a bar must not glide from another movement's length. */}
        {conciliado ? null : (
          <Barra key={mov.id} thin percent={mov.pct} color={COLOR_A_MEDIAS} label="Parte conciliada" />
        )}
      </View>
    </Fila>
  );
}

/**
 * The automatic left margin pushes the mark to the right edge, also when it wraps below the
 * detail. `minWidth: 0` lets a long concept shrink, so that the amount, which may not, stays
 * whole.
 */
const styles = StyleSheet.create({
  fila: { gap: space.s, paddingVertical: space.m, paddingRight: space.xs },
  textos: { flex: 1, gap: space.xs, marginLeft: 2 },
  linea: { flexDirection: 'row', columnGap: space.s },
  concepto: { flex: 1, minWidth: 0, paddingTop: 2 },
  importe: { flexShrink: 0 },
  detalle: { flexWrap: 'wrap' },
  marca: { marginLeft: 'auto' },
});
