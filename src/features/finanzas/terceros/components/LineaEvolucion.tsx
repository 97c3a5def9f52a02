/*
 * Draws a card with the invoiced amounts of a series of months as a line with a dot per month. The
 * width is known only after the first layout, so the canvas renders empty, reports its width
 * through onLayout, and is then drawn. The geometry is left to puntosEvolucion, which returns the
 * position of each dot and the label it may carry; this component turns that into SVG. To a screen
 * reader the card is a single image with a spoken summary.
 */
import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import Svg, { Circle, Line, Polyline, Text as SvgText } from 'react-native-svg';

import { etiquetaMesCorta } from '@/shared/format/diasContables';
import { formatoEuro } from '@/shared/format/dinero';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import { MARGEN, puntosEvolucion } from '../rules/puntosEvolucion';
import type { CifrasRol } from '../services/terceros';

const ALTO = 150;
/**
 * The height of an amount of zero, 150 - 22 = 128. puntosEvolucion gets the same ALTO and MARGEN,
 * so its zero dots lie on this line.
 */
const SUELO = ALTO - MARGEN.abajo;
// A browser sets the texts of a drawing in its serif.
const LETRA = Platform.OS === 'web' ? 'system-ui, sans-serif' : undefined;

/**
 * The months must come oldest first: the last one is named in the header and gets the filled dot.
 */
interface LineaEvolucionProps {
  meses: CifrasRol['meses'];
  titulo: string;
  color: string;
}

/** What was invoiced month by month, as a line. */
export function LineaEvolucion({ meses, titulo, color }: LineaEvolucionProps) {
  // Zero means not measured yet, and nothing is drawn until onLayout sets it. A later change of
  // width sets it again and redraws the chart.
  const [ancho, setAncho] = useState(0);
  const reciente = meses.at(-1);
  // Has to stay below useState, since hooks must run in the same order on each render.
  if (!reciente) return null;
  // Adds up sizes without their sign, as the chart draws them: months of -50 and 100 give 150.
  const total = meses.reduce((suma, { importe }) => suma + Math.abs(importe), 0);
  const puntos = puntosEvolucion(meses, ancho, ALTO);
  return (
    <Card accessible role="img" aria-label={`${titulo}: ${meses.length} meses, total ${formatoEuro(total)}`}>
      <View style={styles.cabecera}>
        <Text variant="caption" strong>
          {titulo}
        </Text>
        <Text variant="caption" tone="muted" figures>
          {etiquetaMesCorta(reciente.mes)} · {formatoEuro(reciente.importe)}
        </Text>
      </View>
      <View style={styles.lienzo} onLayout={({ nativeEvent }) => setAncho(nativeEvent.layout.width)}>
        {ancho > 0 ? (
          <Svg width={ancho} height={ALTO}>
            <Line
              x1={MARGEN.lado}
              x2={ancho - MARGEN.lado}
              y1={SUELO}
              y2={SUELO}
              stroke={slate[200]}
              strokeWidth={1}
            />
            {puntos.length > 1 ? (
              <Polyline
                points={puntos.map(({ x, y }) => `${x.toFixed(1)},${y.toFixed(1)}`).join(' ')}
                fill="none"
                stroke={color}
                strokeWidth={2}
                strokeLinejoin="round"
                strokeLinecap="round"
              />
            ) : null}
            {puntos.map(({ mes, x, y, ultimo }) => (
              <Circle
                key={mes}
                cx={x}
                cy={y}
                r={ultimo ? 4.5 : 3}
                fill={ultimo ? color : tone.white}
                stroke={color}
                strokeWidth={2}
              />
            ))}
            {puntos.map(({ mes, etiqueta }) =>
              etiqueta ? (
                <SvgText
                  key={mes}
                  x={etiqueta.x}
                  y={ALTO - 6}
                  textAnchor={etiqueta.ancla}
                  fontSize={10}
                  fontFamily={LETRA}
                  fill={slate[500]}
                >
                  {etiqueta.texto}
                </SvgText>
              ) : null,
            )}
          </Svg>
        ) : null}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  cabecera: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: space.s },
  lienzo: { height: ALTO },
});
