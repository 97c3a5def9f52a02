/*
 * Draws the bars in an SVG and lays a pressable column over each month. Nothing is drawn until
 * `onLayout` has given a width; `medidasBarras` then divides it into columns, gaps and bars.
 * Drawing and buttons both place month i at `i * columna`, so they stay aligned. The choice
 * belongs to the caller, which receives positions through `onPress`.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Svg, { G, Line, Rect } from 'react-native-svg';

import { formatoEuro } from '@/shared/format/dinero';
import { nombreMes } from '@/shared/format/diasContables';
import { Text } from '@/shared/ui/basics/Text';
import { slate } from '@/shared/ui/theme/tokens';

import { type BarraMes, COLOR_GASTOS, COLOR_INGRESOS, medidasBarras } from '../../rules/barras';
import { elegido as comoElegido } from '../kit/elegido';

/**
 * The height that `barras` must be scaled to before they come here. A bar this high starts at y =
 * 150 - 146 = 4, just below the top edge.
 */
export const ALTO_BARRA = 146;
/**
 * The y of the ground line. SVG counts y downwards, so a bar of height 100 starts at 50 and ends
 * here.
 */
const BASE = 150;
/**
 * Height of the drawing and of the buttons alike, so a tap on the month's label counts as well.
 */
const ALTO = 172;
const ANCHO_ETIQUETA = 40;
/** Below this width of a column, the year of "ene 26" would run into February: it takes a line of its own. */
const COLUMNA_ESTRECHA = 26;

/**
 * `clave` names the field with the amount, `alto` the one with the scaled height. `as const` keeps
 * both as literal types, which lets them index a `BarraMes`. The order here is the order from left
 * to right.
 */
export const SERIES = [
  { clave: 'ingresos', alto: 'altoIngresos', etiqueta: 'Ingresos', color: COLOR_INGRESOS },
  { clave: 'gastos', alto: 'altoGastos', etiqueta: 'Gastos', color: COLOR_GASTOS },
] as const;

type Series = readonly (typeof SERIES)[number][];

/**
 * Names the series only when there are several: two give "ingresos" and "gastos" before their
 * amounts, one gives the bare amount after the month.
 */
function hablado(barra: BarraMes, series: Series) {
  const importes = series.map(
    ({ clave }) => `${series.length > 1 ? `${clave} ` : ''}${formatoEuro(barra[clave])}`,
  );
  return `${nombreMes(barra.mes)}: ${importes.join(', ')}`;
}

interface LienzoBarrasProps {
  /**
   * `mes` serves as the React key in both layers, so a month may occur only once.
   */
  barras: BarraMes[];
  series: Series;
  /** A position in `barras`. */
  elegido: number | null;
  onPress: (posicion: number) => void;
}

/** The bars themselves, with a button over each month. */
export function LienzoBarras({ barras, series, elegido, onPress }: LienzoBarrasProps) {
  const [ancho, setAncho] = useState(0);
  const { columna, hueco, barra } = medidasBarras(ancho, barras.length, series.length);
  // Inside a column a gap precedes each bar. With `columna` 30, `hueco` 4 and `barra` 9, the
  // second bar of month 2 starts at 60 + 4 + 13 = 77.
  return (
    <View
      style={styles.lienzo}
      onLayout={({ nativeEvent }) => setAncho(Math.floor(nativeEvent.layout.width))}
    >
      {ancho > 0 ? (
        <View style={StyleSheet.absoluteFill}>
          <Svg width={ancho} height={ALTO} aria-hidden>
            {elegido === null ? null : (
              <Rect x={elegido * columna} y={0} width={columna} height={BASE} rx={4} fill={slate[100]} />
            )}
            {barras.map((mes, i) => (
              <G key={mes.mes} opacity={elegido === null || elegido === i ? 1 : 0.35}>
                {series.map(({ alto, color }, n) => (
                  <Rect
                    key={alto}
                    x={i * columna + hueco + n * (barra + hueco)}
                    y={BASE - mes[alto]}
                    width={barra}
                    height={mes[alto]}
                    rx={2}
                    fill={color}
                  />
                ))}
              </G>
            ))}
            <Line x1={0} x2={ancho} y1={BASE} y2={BASE} stroke={slate[200]} strokeWidth={1} />
          </Svg>
          {barras.map((mes, i) => (
            <Pressable
              key={mes.mes}
              accessibilityRole="button"
              accessibilityLabel={hablado(mes, series)}
              {...comoElegido(elegido === i)}
              onPress={() => onPress(i)}
              style={[styles.columna, { left: i * columna, width: columna }]}
            >
              {/* Not a text of the drawing, which would cut "ene 26" at its edge. */}
              <Text allowFontScaling={false} style={[styles.etiqueta, elegido === i && styles.elegida]}>
                {columna < COLUMNA_ESTRECHA ? mes.etiqueta.replace(' ', '\n') : mes.etiqueta}
              </Text>
            </Pressable>
          ))}
        </View>
      ) : null}
    </View>
  );
}

/**
 * A label is 40 wide and may be broader than its column: at 30 it sticks out by 5 on either side.
 * It ignores touches, so the overhang does not take taps from the neighbouring month.
 */
const styles = StyleSheet.create({
  lienzo: { height: ALTO },
  columna: { position: 'absolute', top: 0, height: ALTO, alignItems: 'center' },
  etiqueta: {
    position: 'absolute',
    top: BASE + 7,
    width: ANCHO_ETIQUETA,
    fontSize: 9,
    lineHeight: 10,
    fontWeight: '500',
    textAlign: 'center',
    color: slate[400],
    pointerEvents: 'none',
  },
  elegida: { fontWeight: '700', color: slate[900] },
});
