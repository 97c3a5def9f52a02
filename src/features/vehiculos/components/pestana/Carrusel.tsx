/*
 * Shows the vehicles side by side and keeps the scroll position and the parent's `index` in step.
 * The parent owns the index: arrows and swipes ask for a new one through `onIndexChange`, and an
 * effect then scrolls to it. Swipes are read in two ways: native platforms report the end of the
 * momentum, while on the web a timer waits for the scroll to stand still. Both end in `asentar`,
 * which reports a page when it differs from the current one.
 */
import { useEffect, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';

import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { slate, space, tone, touchTarget } from '@/shared/ui/theme/tokens';

import type { Vehiculo } from '../../services/registros';
import { ALTO_FOTO, ALTO_FRANJA, VehiculoSlide } from './VehiculoSlide';

/**
 * How long a whole page must stand without a further scroll event before it counts as chosen.
 */
const REPOSO_MS = 150;

type Scroll = NativeSyntheticEvent<NativeScrollEvent>;

interface CarruselProps {
  vehiculos: Vehiculo[];
  index: number;
  onIndexChange: (index: number) => void;
  width: number;
}

/** The vehicles' photos, one to a page. */
export function Carrusel({ vehiculos, index, onIndexChange, width }: CarruselProps) {
  const scroll = useRef<ScrollView>(null);
  // The pending web timer, in a ref because setting it must not cause a render.
  const reposo = useRef<ReturnType<typeof setTimeout>>(undefined);
  const cuantos = vehiculos.length;
  // A change of width or of the number of vehicles also needs a scroll, since the same index may
  // then lie at another offset. The cleanup drops a waiting timer, whose `asentar` still holds the
  // old index and width.
  useEffect(() => {
    scroll.current?.scrollTo({ x: index * width, animated: true });
    return () => clearTimeout(reposo.current);
  }, [index, width, cuantos]);

  function asentar(x: number) {
    // With pages 390 wide, an offset of 770 gives 1.97 and so page 2.
    const pagina = Math.round(x / width);
    // Ignoring the current page keeps the scroll made by the effect from being reported back as a
    // swipe. The bounds discard an overscroll past either end.
    if (pagina !== index && pagina >= 0 && pagina < cuantos) onIndexChange(pagina);
  }

  // A browser never says that a swipe has come to rest. It has when it stands still on a whole page.
  function vigilar({ nativeEvent }: Scroll) {
    const { x } = nativeEvent.contentOffset;
    clearTimeout(reposo.current);
    // Less than one point from a page edge counts as whole, as browsers may stop on fractions.
    // With pages 390 wide, 779.5 is 0.5 from 780 and passes; 600 is 180 from 780 and does not.
    const entera = nativeEvent.layoutMeasurement.width > 0 && Math.abs(x - Math.round(x / width) * width) < 1;
    if (entera) reposo.current = setTimeout(() => asentar(x), REPOSO_MS);
  }

  return (
    <View>
      <ScrollView
        ref={scroll}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={Platform.OS === 'web' ? vigilar : undefined}
        onMomentumScrollEnd={({ nativeEvent }) => asentar(nativeEvent.contentOffset.x)}
        // Before its pages are laid out it cannot go to one.
        onContentSizeChange={() => scroll.current?.scrollTo({ x: index * width, animated: false })}
      >
        {/* By position: a browser would follow a page that a refresh has moved. */}
        {vehiculos.map((vehiculo, i) => (
          <VehiculoSlide key={i} vehiculo={vehiculo} width={width} />
        ))}
      </ScrollView>
      {index > 0 ? (
        <View style={[styles.flecha, styles.izquierda]}>
          <BotonIcono
            icon="chevron-left"
            label="Vehículo anterior"
            onPress={() => onIndexChange(index - 1)}
          />
        </View>
      ) : null}
      {index < cuantos - 1 ? (
        <View style={[styles.flecha, styles.derecha]}>
          <BotonIcono
            icon="chevron-right"
            label="Vehículo siguiente"
            onPress={() => onIndexChange(index + 1)}
          />
        </View>
      ) : null}
      {cuantos > 1 ? (
        <View style={styles.puntos}>
          {vehiculos.map(({ id_vehiculo }, i) => (
            <View key={id_vehiculo} style={[styles.punto, i === index && styles.elegido]} />
          ))}
        </View>
      ) : null}
    </View>
  );
}

/**
 * The arrows are centred on the part of the photo above the strip, hence the two heights taken
 * from the slide.
 */
const styles = StyleSheet.create({
  flecha: {
    position: 'absolute',
    top: (ALTO_FOTO - ALTO_FRANJA - touchTarget) / 2,
    borderRadius: touchTarget / 2,
    backgroundColor: `${tone.white}d9`,
  },
  izquierda: { left: space.s },
  derecha: { right: space.s },
  puntos: { flexDirection: 'row', justifyContent: 'center', gap: space.xs, paddingTop: space.s },
  punto: { width: 6, height: 6, borderRadius: 3, backgroundColor: slate[300] },
  elegido: { width: 18, backgroundColor: tone.navy },
});
