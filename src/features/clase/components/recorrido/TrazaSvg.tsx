/*
 * Draws a route as plain SVG, without a map behind it. proyectar turns the trace into pixel points
 * and a pixels-per-metre factor; the points make the line and its two end marks, the factor sizes
 * the scale bar and its label.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path, Polyline, Text as SvgText } from 'react-native-svg';

import { Text } from '@/shared/ui/basics/Text';
import { signal, slate, tone } from '@/shared/ui/theme/tokens';

import { distanciaLegible, escalaRedondaM, MARGEN, proyectar, type Traza } from '../../rules/traza';

interface TrazaSvgProps {
  traza: Traza;
  width?: number;
  height?: number;
}

const MARCA = { r: 5, stroke: tone.white, strokeWidth: 1.5 };

/** A route without a map: its shape, where it began and ended, and a scale bar. */
export function TrazaSvg({ traza, width = 320, height = 200 }: TrazaSvgProps) {
  // Without two points there is no line to project, so a box of the same size keeps the place.
  if (traza.length < 2)
    return (
      <View style={[styles.vacia, { width, height }]}>
        <Text tone="muted">Traza insuficiente para dibujar</Text>
      </View>
    );

  const { puntos, pxPorMetro } = proyectar(traza, width, height);
  const [salida, llegada] = [puntos[0]!, puntos.at(-1)!];
  const escala = escalaRedondaM(width, pxPorMetro);
  // Bar length in pixels: 200 m at 0.3 px per metre gives 60. The path below draws an 8 px tick,
  // goes back up 4, runs the bar across and adds the other tick; with height 200 that spans y 188
  // to 196.
  const barra = escala * pxPorMetro;
  return (
    <Svg width={width} height={height}>
      <Polyline
        points={puntos.map(({ x, y }) => `${x.toFixed(1)},${y.toFixed(1)}`).join(' ')}
        fill="none"
        stroke={tone.navy}
        strokeWidth={2.5}
        strokeLinejoin="round"
        strokeLinecap="round"
      />
      <Circle {...MARCA} cx={salida.x} cy={salida.y} fill={signal.good} />
      <Circle {...MARCA} cx={llegada.x} cy={llegada.y} fill={signal.bad} />
      <Path
        d={`M${MARGEN} ${height - 12}v8m0 -4h${barra}m0 -4v8`}
        fill="none"
        stroke={slate[500]}
        strokeWidth={2}
      />
      <SvgText
        x={MARGEN + barra / 2}
        y={height - 14}
        textAnchor="middle"
        fontFamily="sans-serif"
        fontSize={10}
        fill={slate[500]}
      >
        {distanciaLegible(escala)}
      </SvgText>
    </Svg>
  );
}

const styles = StyleSheet.create({
  vacia: { alignItems: 'center', justifyContent: 'center' },
});
