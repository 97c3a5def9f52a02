/*
 * Heads a card with a label, a percentage and a detail, and repeats the percentage as a ring made
 * of two equal circles: a grey one as the track and a coloured dash over it. The ring is hidden
 * from screen readers, since the text beside it already gives the figure.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space } from '@/shared/ui/theme/tokens';

const LADO = 60;
const GROSOR = 5;
/**
 * Half the stroke falls outside the radius, so r is 27.5 and the outer edge, 27.5 + 2.5, just fits
 * the box of 60.
 */
const ARO = { cx: LADO / 2, cy: LADO / 2, r: (LADO - GROSOR) / 2, fill: 'none', strokeWidth: GROSOR };
/**
 * The circumference, about 172.8: at 25% the dash is 43.2 long, and a gap of a whole turn keeps it
 * from repeating.
 */
const VUELTA = 2 * Math.PI * ARO.r;

interface CabeceraFichaProps {
  rotulo: string;
  porcentaje: number;
  /** What the percentage measures: the word after it. */
  medida: string;
  detalle: string;
  color: string;
}

/** A record card in one figure, with that figure as a ring. */
export const CabeceraFicha = ({ rotulo, porcentaje, medida, detalle, color }: CabeceraFichaProps) => (
  <View style={styles.cabecera}>
    <View style={styles.textos}>
      <TituloSeccion capitals>{rotulo}</TituloSeccion>
      <Text variant="title" figures>{`${porcentaje}% ${medida}`}</Text>
      <Text variant="caption" tone="muted" figures>
        {detalle}
      </Text>
    </View>
    <View style={styles.anillo} aria-hidden>
      <View style={styles.dibujo}>
        <Svg width={LADO} height={LADO}>
          <Circle {...ARO} stroke={slate[100]} />
          <Circle {...ARO} stroke={color} strokeDasharray={[(VUELTA * porcentaje) / 100, VUELTA]} />
        </Svg>
      </View>
      <Text variant="caption" strong figures maxFontSizeMultiplier={1.2}>{`${porcentaje}%`}</Text>
    </View>
  </View>
);

/**
 * An SVG circle starts at three o'clock, and the quarter turn back makes the ring start at twelve.
 * The drawing is absolute so that the figure can sit in the middle of it.
 */
const styles = StyleSheet.create({
  cabecera: { flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.l },
  textos: { flex: 1 },
  anillo: { alignItems: 'center', justifyContent: 'center', width: LADO, height: LADO },
  dibujo: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
});
