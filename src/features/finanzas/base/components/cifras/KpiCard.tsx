/*
 * Sums up a period on a card: its result, the change against a year before, and income beside
 * expenses. `KpiCard` chooses the title and colour from the sign of the result, while `Variacion`
 * and `Serie` draw the parts and give each one spoken label. Missing figures are passed on to the
 * formatters instead of being turned into 0.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { colors } from '@/shared/edition/colors';
import { formatoEuro, formatoPct } from '@/shared/format/dinero';
import { Card } from '@/shared/ui/basics/Card';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { slate, space } from '@/shared/ui/theme/tokens';

import { COLOR_GASTOS, COLOR_INGRESOS } from '../../rules/barras';
import { TINTES } from '../../rules/estados';
import { Importe } from './Importe';
import { Leyenda } from './Leyenda';

type Cifra = number | null | undefined;

interface KpiPeriodo {
  /** Below 0 a loss. */
  resultado?: Cifra;
  /** Against the same period of the year before. */
  variacion_pct?: Cifra;
  ingresos?: Cifra;
  gastos?: Cifra;
}

interface KpiCardProps {
  /**
   * With `cargando` set, the spinner stands only while this is null or undefined. An object whose
   * fields are still null already shows the full layout.
   */
  kpi: KpiPeriodo | null | undefined;
  subtitulo?: string;
  cargando?: boolean;
}

/** The profit or loss of a period, against the same period of the year before. */
export function KpiCard({ kpi, subtitulo, cargando = false }: KpiCardProps) {
  // A missing result counts as 0 here, and 0 is no loss: null, 0 and 20 are titled "Beneficio",
  // -20 is titled "Pérdida" and drawn in red.
  const perdida = (kpi?.resultado ?? 0) < 0;
  // Needed for the spoken label only; the visible amount is formatted inside `Importe` with the
  // same `formatoEuro`, so both say the same.
  const resultado = formatoEuro(kpi?.resultado);
  return (
    <Card accessibilityRole="summary">
      <View style={styles.linea}>
        <TituloSeccion capitals style={styles.titulo}>
          {perdida ? 'Pérdida' : 'Beneficio'}
        </TituloSeccion>
        {subtitulo ? (
          <Text variant="caption" tone="muted">
            {subtitulo}
          </Text>
        ) : null}
      </View>
      {cargando && !kpi ? (
        <ActivityIndicator color={colors.primary} aria-label="Cargando" style={styles.espera} />
      ) : (
        <>
          <View style={[styles.linea, styles.resultado]}>
            <Importe
              variant="display"
              aria-label={`Resultado ${resultado}`}
              style={perdida && styles.perdida}
              valor={kpi?.resultado}
            />
            <Variacion pct={kpi?.variacion_pct} />
          </View>
          <Text variant="caption" tone="muted">
            frente al mismo periodo del año anterior
          </Text>
          <View style={styles.series}>
            <Serie etiqueta="Ingresos" color={COLOR_INGRESOS} valor={kpi?.ingresos} />
            <View style={styles.raya} />
            <Serie etiqueta="Gastos" color={COLOR_GASTOS} valor={kpi?.gastos} />
          </View>
        </>
      )}
    </Card>
  );
}

function Variacion({ pct }: { pct: Cifra }) {
  // `!pct` catches null, undefined and 0 before the sign is tested, so these get grey. 4 gives
  // green, -4 gives red.
  const { color, fondo } = !pct ? TINTES.gris : pct > 0 ? TINTES.verde : TINTES.rojo;
  // Follows the same three cases as the colour, so the two must be changed together. Without a
  // change to show there is no arrow.
  const flecha = !pct ? undefined : pct > 0 ? 'arrow-up-right' : 'arrow-down-right';
  const texto = formatoPct(pct);
  // Unlike the colour, this tells 0 from a missing value: 0 is spoken as a variation, null as not
  // available.
  const hablado =
    typeof pct === 'number' ? `Variación ${texto} frente al año anterior` : 'Sin variación disponible';
  return (
    <View accessible aria-label={hablado}>
      <Insignia icon={flecha} color={color} background={fondo}>
        {texto}
      </Insignia>
    </View>
  );
}

/**
 * The group carries one label with name and amount, so that a screen reader does not stop at the
 * legend and the figure separately.
 */
const Serie = ({ etiqueta, color, valor }: { etiqueta: string; color: string; valor: Cifra }) => (
  <View accessible aria-label={`${etiqueta} ${formatoEuro(valor)}`} style={styles.serie}>
    <Leyenda etiqueta={etiqueta} color={color} />
    <Importe style={{ color }} valor={valor} />
  </View>
);

/**
 * `serie` takes `flex: 1` on both sides of the one-pixel `raya`, which keeps that line in the
 * middle.
 */
const styles = StyleSheet.create({
  linea: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: space.s,
  },
  titulo: { flexGrow: 1, minWidth: 84 },
  // As high as the figures that follow it.
  espera: { height: 133 },
  resultado: { marginTop: space.s, marginBottom: space.xs },
  perdida: { color: TINTES.rojo.color },
  series: {
    flexDirection: 'row',
    gap: space.m,
    marginTop: space.m,
    paddingTop: space.m,
    borderTopWidth: 1,
    borderTopColor: slate[100],
  },
  serie: { flex: 1 },
  raya: { width: 1, backgroundColor: slate[200] },
});
