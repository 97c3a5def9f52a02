import { useLayoutEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';

import { useNativeDriver } from '@/shared/ui/layers/useDeslizar';
import { useMenosMovimiento } from '@/shared/ui/theme/useMenosMovimiento';

/** 1 is the next page, which a swipe to the left brings; -1 the one before. */
export type Sentido = 1 | -1;

/** In points per ms: a flick turns the page however short it is. */
export const RAPIDO = 0.6;

interface Pagina {
  salidaMs: number;
  entradaMs: number;
  /** The bounciness with which a page that is not turned springs back. */
  rebote: number;
  /** Called while the page is out of sight. */
  onCambiar: (sentido: Sentido) => void;
}

/** Slides a page out at one side and the next one in from the other. `x` is the page's offset. */
export function usePasarPagina({ salidaMs, entradaMs, rebote, onCambiar }: Pagina) {
  const [x] = useState(() => new Animated.Value(0));
  const menos = useMenosMovimiento();
  const pasando = useRef(false);
  const cambiar = useRef(onCambiar);
  useLayoutEffect(() => {
    cambiar.current = onCambiar;
  });

  const ir = (toValue: number, duration: number) =>
    Animated.timing(x, { toValue, duration: menos ? 0 : duration, useNativeDriver });

  return {
    x,
    estaPasando: () => pasando.current,
    volver: () => Animated.spring(x, { toValue: 0, bounciness: rebote, useNativeDriver }).start(),
    pasar(sentido: Sentido, ancho: number) {
      pasando.current = true;
      ir(-sentido * ancho, salidaMs).start(() => {
        cambiar.current(sentido);
        x.setValue(sentido * ancho);
        ir(0, entradaMs).start(() => {
          pasando.current = false;
        });
      });
    },
  };
}
