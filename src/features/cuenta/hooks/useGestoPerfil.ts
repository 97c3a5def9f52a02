import { useEffect, useState } from 'react';
import { Animated, PanResponder } from 'react-native';

import { useNativeDriver } from '@/shared/ui/layers/useDeslizar';

import { isVerticalSwipe, perfilVecino, swipeDirection } from '../rules/cuenta';
import type { Perfiles } from './usePerfiles';

/** A gesture outlives the drawing in which it began, and ends on the profiles as they are by then. */
function crearGesto(perfiles: Perfiles) {
  let actuales = perfiles;
  const opacity = new Animated.Value(0);
  const scale = new Animated.Value(0.85);

  function aparecer() {
    opacity.setValue(0);
    scale.setValue(0.85);
    Animated.parallel([
      Animated.timing(opacity, { toValue: 1, duration: 200, useNativeDriver }),
      Animated.spring(scale, { toValue: 1, friction: 7, tension: 80, useNativeDriver }),
    ]).start();
  }

  function cambiar(direction: 1 | -1) {
    Animated.parallel([
      Animated.timing(opacity, { toValue: 0, duration: 150, useNativeDriver }),
      Animated.timing(scale, { toValue: 0.85, duration: 150, useNativeDriver }),
    ]).start(() => {
      const vecino = perfilVecino(actuales.ofrecidos, actuales.activo?.id, direction);
      if (vecino) actuales.elegir(vecino);
      else aparecer();
    });
  }

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_, movement) => actuales.ofrecidos.length > 1 && isVerticalSwipe(movement),
    onPanResponderRelease(_, movement) {
      const direction = swipeDirection(movement);
      if (direction) cambiar(direction);
    },
  });
  return {
    panHandlers,
    aparecer,
    seguir: (perfiles: Perfiles) => void (actuales = perfiles),
    style: { opacity, transform: [{ scale }] },
  };
}

/** A swipe up or down on the avatar changes the profile at once: it fades out, and comes back as the new one. */
export function useGestoPerfil(perfiles: Perfiles) {
  const [gesto] = useState(() => crearGesto(perfiles));
  const activo = perfiles.activo?.id;
  useEffect(() => gesto.seguir(perfiles));
  useEffect(() => gesto.aparecer(), [gesto, activo]);
  return gesto;
}
