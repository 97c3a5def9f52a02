/*
 * Draws a service as a round icon with its count in a small bubble at the corner. For a screen
 * reader the whole badge is one image whose label joins the service's name and its text, since the
 * icon and the bare number would say little apart.
 */
import { Image, StyleSheet, View } from 'react-native';

import gestoria from '@assets/images/gestoria_icon2.png';
import { Icono } from '@/shared/ui/basics/Icono';
import { IconoCoche } from '@/shared/ui/basics/IconoCoche';
import { Text } from '@/shared/ui/basics/Text';
import { signal, slate, space, tone } from '@/shared/ui/theme/tokens';

import { etiquetaServicio, type ServicioDeFicha, textoServicio } from '../../rules/ficha/servicios';

/**
 * Shared by the drawn icons and the bitmap, so that they all come out the same size.
 */
const LADO = 20;

function IconoServicio({ servicio }: Pick<ServicioDeFicha, 'servicio'>) {
  if (servicio === 'autoescuela') return <IconoCoche size={LADO} />;
  if (servicio === 'formacion') return <Icono name="book-open" size={LADO} color={signal.bad} />;
  if (servicio === 'aula') return <Icono name="clipboard" size={LADO} color="#7c3aed" />;
  // The picture is the fallback: a service that none of the tests above names is drawn with it
  // too.
  return <Image source={gestoria} resizeMode="contain" style={styles.dibujo} />;
}

/** A service that the contact has, and how many times. */
export const InsigniaServicio = (fila: ServicioDeFicha) => (
  <View
    accessible
    role="img"
    aria-label={`${etiquetaServicio(fila.servicio)}: ${textoServicio(fila)}`}
    style={styles.insignia}
  >
    <IconoServicio servicio={fila.servicio} />
    <View style={styles.burbuja}>
      <Text strong figures tone="white" maxFontSizeMultiplier={1.2} style={styles.cifra}>
        {fila.total}
      </Text>
    </View>
  </View>
);

/**
 * A radius of 17 on a side of 34 makes the badge a circle. The bubble is likewise round for one
 * digit, 16 by 16 with radius 8, and widens for more. Its negative offsets let it overhang the
 * badge, and the text's scale limit of 1.2 keeps the figure near 13 points at most.
 */
const styles = StyleSheet.create({
  insignia: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 34,
    height: 34,
    borderRadius: 17,
    backgroundColor: slate[100],
  },
  dibujo: { width: LADO, height: LADO },
  burbuja: {
    position: 'absolute',
    top: -space.xs,
    right: -space.xs,
    alignItems: 'center',
    minWidth: 16,
    paddingHorizontal: space.xs,
    borderRadius: 8,
    backgroundColor: tone.navy,
  },
  cifra: { fontSize: 11, lineHeight: 16 },
});
