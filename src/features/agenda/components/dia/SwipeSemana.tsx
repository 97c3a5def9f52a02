/*
 * Follows a horizontal drag with an animated offset and, on release, either turns the page or
 * springs back. useArrastre reports the gesture and usePasarPagina owns the offset and the
 * animations, and calls onCambiar.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';

import { type Movimiento, useArrastre } from '@/shared/hooks/useArrastre';

import { RAPIDO, type Sentido, usePasarPagina } from '../../hooks/gestos/usePasarPagina';

interface SwipeSemanaProps {
  onCambiar: (sentido: Sentido) => void;
  /** Claims a swipe before the content does; otherwise it takes only what the content leaves. */
  capture?: boolean;
  deshabilitado?: boolean;
  children: ReactNode;
}

/** Pages its content forwards and backwards with a sideways swipe. */
export function SwipeSemana({
  onCambiar,
  capture = false,
  deshabilitado = false,
  children,
}: SwipeSemanaProps) {
  const { width } = useWindowDimensions();
  const { x, estaPasando, volver, pasar } = usePasarPagina({
    salidaMs: 150,
    entradaMs: 210,
    rebote: 4,
    onCambiar,
  });

  // The drag must be clearly sideways, so that vertical scrolling still works: 30 across and 10
  // down is claimed, 30 across and 16 down is not.
  const debeTomar = ({ dx, dy }: Movimiento) =>
    !deshabilitado && !estaPasando() && Math.abs(dx) > 24 && Math.abs(dx) > 2 * Math.abs(dy);

  const handlers = useArrastre({
    capture,
    reclama: debeTomar,
    onMover: ({ dx }) => x.setValue(dx),
    // Turns the page after a long enough drag or a quick flick. The distance is 22% of the width,
    // at most 90: 85.8 on a width of 390, but 90 on 800. Moving left gives 1, forwards.
    onSoltar({ dx, vx }) {
      if (Math.abs(dx) < Math.min(90, width * 0.22) && Math.abs(vx) <= RAPIDO) volver();
      else pasar(dx < 0 ? 1 : -1, width);
    },
    onCancelar: volver,
  });

  return (
    <View style={styles.frame} {...handlers}>
      <Animated.View style={[styles.page, { transform: [{ translateX: x }] }]}>{children}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden', userSelect: 'none' },
  page: { flex: 1 },
});
