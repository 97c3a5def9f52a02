/*
 * Moves its content with a horizontal drag and, on release, either springs it back or slides it
 * off and then calls onSalir. The animated value x carries the position through all three phases.
 */
import { type ReactNode, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions, View } from 'react-native';

import { useArrastre } from '@/shared/hooks/useArrastre';
import { debeSalir, esGestoHorizontal, gestoSalirBloqueado } from '@/shared/navigation/gestoSalir';
import { useNativeDriver } from '@/shared/ui/layers/useDeslizar';
import { slate } from '@/shared/ui/theme/tokens';

const SALIDA_MS = 180;

/** Its content follows a finger sideways, and slides out to either side. */
export function DeslizarParaSalir({ onSalir, children }: { onSalir: () => void; children: ReactNode }) {
  const { width } = useWindowDimensions();
  // Made once by the lazy initialiser; a new value on each render would drop the position in
  // mid-drag.
  const [x] = useState(() => new Animated.Value(0));
  // A ref, because the gesture callbacks must see the change at once and nothing on screen depends
  // on it.
  const saliendo = useRef(false);

  const recolocar = () => Animated.spring(x, { toValue: 0, bounciness: 4, useNativeDriver }).start();

  const arrastre = useArrastre({
    capture: true,
    // Once the exit has begun no new drag is claimed, so a second finger can't pull back content
    // that is leaving.
    reclama: ({ dx, dy }) => !saliendo.current && !gestoSalirBloqueado() && esGestoHorizontal(dx, dy),
    onMover: ({ dx }) => x.setValue(dx),
    onSoltar({ dx, vx }) {
      if (!debeSalir(dx, vx)) return recolocar();
      saliendo.current = true;
      const easing = Easing.out(Easing.cubic);
      // The sign of dx picks the side: a drag of -120 on a 400-wide window ends at -400. onSalir
      // waits for finished, so an interrupted slide does not leave the screen.
      Animated.timing(x, {
        toValue: Math.sign(dx) * width,
        duration: SALIDA_MS,
        easing,
        useNativeDriver,
      }).start(({ finished }) => finished && onSalir());
    },
    onCancelar: recolocar,
  });

  return (
    <View style={styles.fondo} {...arrastre}>
      <Animated.View style={[styles.contenido, { transform: [{ translateX: x }] }]}>{children}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  fondo: { flex: 1, overflow: 'hidden', backgroundColor: slate[100] },
  contenido: { flex: 1 },
});
