import { type RefObject, useRef } from 'react';
import type {
  LayoutChangeEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollView,
  View,
} from 'react-native';

import { space } from '@/shared/ui/theme/tokens';

export type MostrarNota = (editor: RefObject<View | null>) => void;

/**
 * Keeps a note's editor in sight with its buttons. The system does that for the field alone, which leaves "Guardar"
 * below the keyboard. `contenidoRef` is for the scroll view's only child, `vigias` for the scroll view.
 */
export function useNotaALaVista(scrollRef: RefObject<ScrollView | null>) {
  const contenidoRef = useRef<View>(null);
  const enUso = useRef<RefObject<View | null>>(null);
  const ventana = useRef({ y: 0, alto: 0 });

  /** An editor that begins below `limite` has been scrolled away from, and stays there. */
  function traer(limite: number) {
    requestAnimationFrame(() => {
      if (!contenidoRef.current) return;
      enUso.current?.current?.measureLayout(contenidoRef.current, (_x, arriba, _ancho, alto) => {
        // Too long to fit: the system follows the caret.
        if (alto > ventana.current.alto) return;
        const y = arriba + alto + space.m - ventana.current.alto;
        if (arriba < limite && y > ventana.current.y) scrollRef.current?.scrollTo({ y });
      });
    });
  }

  const mostrarNota: MostrarNota = (editor) => {
    enUso.current = editor;
    traer(Infinity);
  };

  const vigias = {
    scrollEventThrottle: 100,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      ventana.current.y = nativeEvent.contentOffset.y;
    },
    // The keyboard has taken its room.
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      traer(ventana.current.y + ventana.current.alto);
      ventana.current.alto = nativeEvent.layout.height;
    },
  };

  return { contenidoRef, mostrarNota, vigias };
}
