/*
 * Holds the animations of a viewer of faces: a fade in on mounting, a short slide at each change
 * and a slide off the screen on closing. `alGesto` turns a gesture into one of the last two, and
 * the two styles carry the values to the viewer and to the face.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, useWindowDimensions } from 'react-native';

import { useNativeDriver } from '@/shared/ui/layers/useDeslizar';

import type { Gesto } from '../../rules/visor/gesto';

const CAMBIO_MS = 200;
const DESFASE = 60;
const CIERRE_MS = 220;

const llevar = (valor: Animated.Value, toValue: number, duration: number, easing?: (t: number) => number) =>
  Animated.timing(valor, { toValue, duration, easing, useNativeDriver });

/** Which of its faces the viewer shows, and how it comes, changes face and leaves. */
export function usePaseCaras(cuantas: number, indiceInicial: number, onClose: () => void) {
  const { height } = useWindowDimensions();
  const [posicion, setPosicion] = useState(indiceInicial);
  // Made once and kept in state, since new values at each render would lose the running animation.
  const [{ aparicion, salida, lado, opacidad }] = useState(() => ({
    aparicion: new Animated.Value(0),
    salida: new Animated.Value(0),
    lado: new Animated.Value(0),
    opacidad: new Animated.Value(1),
  }));
  const cerrando = useRef(false);
  // Keeps the index within a list that has shrunk: position 1 with one face left gives 0.
  const indice = Math.min(posicion, cuantas - 1);

  useEffect(() => llevar(aparicion, 1, CAMBIO_MS).start(), [aparicion]);

  function irA(nuevo: number) {
    if (nuevo < 0 || nuevo >= cuantas || nuevo === indice) return;
    // The next face starts 60 to the right, the previous one 60 to the left, both unseen until the
    // animation brings them in.
    lado.setValue(nuevo > indice ? DESFASE : -DESFASE);
    opacidad.setValue(0);
    setPosicion(nuevo);
    Animated.parallel([
      llevar(lado, 0, CAMBIO_MS, Easing.out(Easing.cubic)),
      llevar(opacidad, 1, CAMBIO_MS),
    ]).start();
  }

  function alGesto(gesto: Gesto, arriba: boolean) {
    if (gesto !== 'cerrar') return irA(indice + (gesto === 'siguiente' ? 1 : -1));
    if (cerrando.current) return;
    cerrando.current = true;
    // `onClose` waits for the slide to end; called earlier, it could take the viewer away halfway.
    llevar(salida, arriba ? -height : height, CIERRE_MS, Easing.in(Easing.cubic)).start(() => onClose());
  }

  return {
    indice,
    irA,
    alGesto,
    estiloVisor: { opacity: aparicion, transform: [{ translateY: salida }] },
    estiloCara: { opacity: opacidad, transform: [{ translateX: lado }] },
  };
}
