import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

import { space } from '@/shared/ui/theme/tokens';

/**
 * The summary above a list fills a phone's screen. Whoever asks for certain rows, by a tap or by a link (`llegadas`
 * counts those), is taken past it, once the rows have come: a list scrolls no further than its content.
 */
export function useVerFilas<Fila>(llegadas: number, hanLlegado: boolean) {
  const ref = useRef<FlashListRef<Fila>>(null);
  const [altoResumen, setAltoResumen] = useState(0);
  const [toques, setToques] = useState(0);
  const pedidas = llegadas + toques;
  const atendidas = useRef(0);

  useEffect(() => {
    if (pedidas === atendidas.current || altoResumen === 0) return;
    const frame = requestAnimationFrame(() => {
      ref.current?.scrollToOffset({ offset: altoResumen + space.m });
      if (hanLlegado) atendidas.current = pedidas;
    });
    return () => cancelAnimationFrame(frame);
  }, [pedidas, altoResumen, hanLlegado]);

  return {
    ref,
    /** Of the summary. */
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setAltoResumen(nativeEvent.layout.height),
    verFilas: () => setToques(toques + 1),
  };
}
