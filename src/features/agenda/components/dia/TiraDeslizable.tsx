/*
 * Lets a row of days be dragged sideways to change the week, shrinking and fading it slightly
 * while it is held. Two animated values work side by side: x moves the row, and cogida runs from 0
 * at rest to 1 when held. Every release or cancellation goes through soltar, which lets go of the
 * row and then turns the page or springs back.
 */
import { type ReactNode, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { type Movimiento, useArrastre } from '@/shared/hooks/useArrastre';
import { useNativeDriver } from '@/shared/ui/layers/useDeslizar';

import { RAPIDO, type Sentido, usePasarPagina } from '../../hooks/gestos/usePasarPagina';

interface TiraDeslizableProps {
  /** Whether there is a week on that side. */
  permite: (sentido: Sentido) => boolean;
  onCambiar: (sentido: Sentido) => void;
  children: ReactNode;
}

/** A flick counts in its own direction, also when it takes back a short drag the other way. */
function sentidoDe({ dx, vx }: Movimiento, umbral: number): Sentido | null {
  // With a threshold of 80, a drag of 30 to the right that ends in a fast flick to the left gives
  // 1. A slow drag of 30 gives null, and the row returns.
  if (dx <= -umbral || vx < -RAPIDO) return 1;
  return dx >= umbral || vx > RAPIDO ? -1 : null;
}

/** The row of a week's days: it follows a sideways swipe, reluctantly where no week comes. */
export function TiraDeslizable({ permite, onCambiar, children }: TiraDeslizableProps) {
  // A provisional width until the first layout reports the real one. It sets both the release
  // threshold and the distance of the page turn.
  const [ancho, setAncho] = useState(320);
  const [cogida] = useState(() => new Animated.Value(0));
  const { x, estaPasando, volver, pasar } = usePasarPagina({
    salidaMs: 140,
    entradaMs: 160,
    rebote: 6,
    onCambiar,
  });

  const coger = (toValue: number, duration: number) =>
    Animated.timing(cogida, { toValue, duration, useNativeDriver }).start();

  function soltar(sentido: Sentido | null) {
    coger(0, 150);
    if (sentido && permite(sentido)) pasar(sentido, ancho);
    else volver();
  }

  const handlers = useArrastre({
    capture: true,
    // Claimed in the capture phase, so a swipe that starts on a day button moves the row instead
    // of pressing the day.
    reclama: ({ dx, dy }) => !estaPasando() && Math.abs(dx) > 12 && Math.abs(dx) > 1.5 * Math.abs(dy),
    onInicio: () => coger(1, 120),
    // Where no week may follow, the row moves a fifth of the way: a drag of 50 shifts it by 10.
    onMover: ({ dx }) => x.setValue(permite(dx < 0 ? 1 : -1) ? dx : dx / 5),
    // A quarter of the width, at most 80: a row 280 wide needs 70.
    onSoltar: (movimiento) => soltar(sentidoDe(movimiento, Math.min(80, ancho / 4))),
    onCancelar: () => soltar(null),
  });

  const hasta = (valor: number) => cogida.interpolate({ inputRange: [0, 1], outputRange: [1, valor] });
  return (
    <View
      style={styles.frame}
      onLayout={({ nativeEvent }) => setAncho(nativeEvent.layout.width)}
      {...handlers}
    >
      <Animated.View
        style={[styles.row, { opacity: hasta(0.75), transform: [{ translateX: x }, { scale: hasta(0.96) }] }]}
      >
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', userSelect: 'none' },
  row: { flexDirection: 'row', gap: 2 },
});
