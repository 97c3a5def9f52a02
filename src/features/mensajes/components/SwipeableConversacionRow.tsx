/*
 * Ties a horizontal drag to one animated value, `x`, which moves the row and fades in the action
 * lying behind it. The rules in `deslizar.ts` decide when a drag begins, how far the row follows
 * and whether letting go counts. A release ends in `salir`, which slides the row out and runs the
 * action, or in `volver`, which springs it back.
 */
import { type ReactNode, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { useArrastre } from '@/shared/hooks/useArrastre';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { useNativeDriver } from '@/shared/ui/layers/useDeslizar';
import { space, tone } from '@/shared/ui/theme/tokens';

import {
  ANCHO_ACCION,
  completaAccion,
  desplazamiento,
  empiezaDeslizar,
  UMBRAL_ACCION,
} from '../rules/deslizar';

interface SwipeableConversacionRowProps {
  etiqueta: string;
  icono: NombreIcono;
  color: string;
  disabled?: boolean;
  onAccion: () => void;
  children: ReactNode;
}

/** A row that shows its action when it is pulled to the left, and runs it when it is let go far enough. */
export function SwipeableConversacionRow({
  etiqueta,
  icono,
  color,
  disabled = false,
  onAccion,
  children,
}: SwipeableConversacionRowProps) {
  // Kept in state with an initialiser, so that every render and gesture works on the same value.
  const [x] = useState(() => new Animated.Value(0));
  const volver = () => Animated.spring(x, { toValue: 0, bounciness: 4, useNativeDriver }).start();

  function salir() {
    // The action waits for the end of the slide. `x` then returns to 0, or a row that is still
    // mounted would stay out of place.
    Animated.timing(x, { toValue: -400, duration: 160, useNativeDriver }).start(() => {
      onAccion();
      x.setValue(0);
    });
  }

  const handlers = useArrastre({
    reclama: ({ dx, dy }) => !disabled && empiezaDeslizar(dx, dy),
    onMover: ({ dx }) => x.setValue(desplazamiento(dx)),
    // Let go at -70, the row leaves; at -64 exactly, it springs back. `disabled` is asked again
    // because it may have changed during the drag.
    onSoltar: ({ dx }) => (!disabled && completaAccion(dx) ? salir() : volver()),
    onCancelar: volver,
  });

  // At -32 the action shows at 0.3, at -80 at 0.8. The clamp holds it at 1 while `salir` goes on
  // to -400.
  const opacity = x.interpolate({
    inputRange: [-ANCHO_ACCION, -UMBRAL_ACCION, 0],
    outputRange: [1, 0.6, 0],
    extrapolate: 'clamp',
  });

  return (
    <View style={styles.marco} {...handlers}>
      <Animated.View style={[styles.accion, { backgroundColor: color, opacity }]} aria-hidden>
        <Icono name={icono} color={tone.white} />
        <Text variant="caption" tone="white" strong maxFontSizeMultiplier={1}>
          {etiqueta}
        </Text>
      </Animated.View>
      <Animated.View style={{ transform: [{ translateX: x }] }}>{children}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  marco: { overflow: 'hidden', userSelect: 'none' },
  accion: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    width: ANCHO_ACCION,
  },
});
