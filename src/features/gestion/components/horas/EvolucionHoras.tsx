/*
 * Draws a series of monthly totals as tappable bars inside a titled card. The totals go through
 * `altosDeBarras` as one list, and each height is matched back to its column by index. The
 * component keeps no state: `mes` decides which column is highlighted, and a tap hands that
 * column's own month to `onSelect`. The highlight therefore moves only once the parent passes a
 * new `mes`.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { fmtHoras } from '@/features/agenda';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { slate, space } from '@/shared/ui/theme/tokens';

import { altosDeBarras } from '../../rules/horas';
import { mesCorto, mesLabel } from '../../rules/meses';
import type { HorasMesProfesor } from '../../services/horas';

/**
 * Each entry of `serie` supplies a `mes` and a `total`; nothing else of the month's data is needed
 * here.
 */
interface EvolucionHorasProps extends Pick<HorasMesProfesor, 'serie'> {
  /** The month that is shown. */
  mes: string;
  onSelect: (mes: string) => void;
}

/** A bar for each of six months; a tap opens its month. */
export function EvolucionHoras({ serie, mes, onSelect }: EvolucionHorasProps) {
  // With no months the title and the hint go too, not just the bars.
  if (serie.length === 0) return null;
  // Heights are read by position further down, so this list has to keep the order of `serie`.
  const altos = altosDeBarras(serie.map(({ total }) => total));
  return (
    <View style={styles.section}>
      <TituloSeccion>Evolución (6 meses)</TituloSeccion>
      <Card style={styles.card}>
        <View style={styles.chart}>
          {serie.map((columna, i) => {
            // An exact string match: `mes` must be written the same way as the months in the
            // series, or no bar is highlighted.
            const visto = columna.mes === mes;
            // Six columns share a phone's width: the spoken label serves whoever needs larger text.
            const letra = {
              strong: visto,
              tone: visto ? 'accent' : 'muted',
              allowFontScaling: false,
            } as const;
            // The month is the key, so it may occur only once in the series. A total of 0 shows a
            // dot instead of a figure, while the spoken label still gives the formatted total.
            return (
              <Pressable
                key={columna.mes}
                accessibilityRole="button"
                accessibilityLabel={`${mesLabel(columna.mes)}: ${fmtHoras(columna.total)}`}
                aria-selected={visto}
                onPress={() => onSelect(columna.mes)}
                style={styles.column}
              >
                <Text {...letra} numberOfLines={1} style={styles.value}>
                  {columna.total > 0 ? fmtHoras(columna.total) : '·'}
                </Text>
                <View style={[styles.bar, visto && styles.shown, { height: altos[i] }]} />
                <Text {...letra} variant="caption">
                  {mesCorto(columna.mes)}
                </Text>
              </Pressable>
            );
          })}
        </View>
        <Text variant="caption" tone="muted" style={styles.hint}>
          Toca una barra para ver ese mes
        </Text>
      </Card>
    </View>
  );
}

/**
 * Columns share the width equally and pack their content at the bottom, so bars of different
 * heights stand on one line above the month names. `shown` overrides the colour of `bar` because
 * it comes later in the style array.
 */
const styles = StyleSheet.create({
  section: { gap: space.s },
  card: { gap: space.m, paddingHorizontal: space.xs },
  chart: { flexDirection: 'row' },
  column: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', gap: space.xs },
  value: { fontSize: 11, lineHeight: 14 },
  bar: { width: 28, borderRadius: space.xs, backgroundColor: slate[300] },
  shown: { backgroundColor: KovriColors.blue },
  hint: { textAlign: 'center' },
});
