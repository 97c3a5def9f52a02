/*
 * Draws a number plate from plain views and text, in one of three fixed sizes. `formatMatricula`
 * decides what is written, whether the blue band with its ring of stars appears, and whether the
 * background is the yellow of a moped. Font scaling is off, since the box does not grow with its
 * text. To a screen reader the whole plate is one image with the number as its name.
 */
import { StyleSheet, Text, View } from 'react-native';

import { formatMatricula } from '../../rules/matricula';

/**
 * `anillo` is the radius of the circle of stars and `punto` that of one star, in points. The ring
 * has to fit its band: for `sm` it is 2 × (4.6 + 0.7) = 10.6 wide in a band of 14.
 */
const MEDIDAS = {
  sm: { height: 26, width: 112, borderRadius: 4, banda: 14, anillo: 4.6, punto: 0.7, pais: 6, letra: 16 },
  md: { height: 32, width: 142, borderRadius: 5, banda: 18, anillo: 5.9, punto: 0.9, pais: 7, letra: 20 },
  lg: { height: 40, width: 178, borderRadius: 6, banda: 22, anillo: 7.2, punto: 1.1, pais: 9, letra: 25 },
};

/** The twelve stars, clockwise from the top. */
const ANGULOS = Array.from({ length: 12 }, (_estrella, i) => ((i * 30 - 90) * Math.PI) / 180);

/** So many characters fill a plate. A browser does not shrink a longer text by itself. */
const CABEN = 8;

interface MatriculaPlacaProps {
  matricula: string;
  size?: keyof typeof MEDIDAS;
}

/** A Spanish number plate as it hangs on the vehicle. */
export function MatriculaPlaca({ matricula, size = 'sm' }: MatriculaPlacaProps) {
  const { texto, actual, ciclomotor } = formatMatricula(matricula);
  // With no text to show there is no plate at all, not an empty frame.
  if (!texto) return null;
  // What remains in `caja` goes straight into the style, so a new measure that is not a style
  // property must be taken out here by name.
  const { banda, anillo, punto, pais, letra, ...caja } = MEDIDAS[size];
  // A star's left edge runs from 0 to twice `anillo`, and its own width adds twice `punto`; this
  // side holds them exactly.
  const lado = 2 * (anillo + punto);
  const estrella = { width: 2 * punto, height: 2 * punto, borderRadius: punto };
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={`Matrícula ${texto}`}
      style={[styles.placa, caja, { backgroundColor: ciclomotor ? '#F5D000' : '#f6f4ee' }]}
    >
      {actual ? (
        <View style={[styles.banda, { width: banda }]}>
          <View style={{ width: lado, height: lado }}>
            {ANGULOS.map((angulo) => (
              <View
                key={angulo}
                style={[
                  styles.estrella,
                  estrella,
                  { left: anillo * (1 + Math.cos(angulo)), top: anillo * (1 + Math.sin(angulo)) },
                ]}
              />
            ))}
          </View>
          <Text allowFontScaling={false} style={[styles.pais, { fontSize: pais, lineHeight: pais + 1 }]}>
            E
          </Text>
        </View>
      ) : null}
      <Text
        allowFontScaling={false}
        adjustsFontSizeToFit
        numberOfLines={1}
        style={[styles.texto, { fontSize: letra * Math.min(1, CABEN / texto.length) }]}
      >
        {texto}
      </Text>
    </View>
  );
}

/**
 * The text takes what the band leaves. Its size is cut beyond eight characters: ten of them in
 * `md` give 20 × 8 / 10 = 16.
 */
const styles = StyleSheet.create({
  placa: {
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: '#1f2937',
    boxShadow: '0 1px 2px rgba(0, 0, 0, 0.2)',
  },
  banda: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    backgroundColor: '#003399',
  },
  estrella: { position: 'absolute', backgroundColor: '#FFCC00' },
  pais: { color: '#fff', fontWeight: '700' },
  texto: {
    flex: 1,
    marginHorizontal: 4,
    color: '#000',
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    letterSpacing: 1.5,
    textAlign: 'center',
  },
});
