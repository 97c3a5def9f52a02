/*
 * Notes where each block was laid out and, after a short wait, scrolls to the requested one.
 */
import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

import type { FichaDgt } from '../services/ficha';

const ESPERA_MS = 300;
const MARGEN = 8;

/** Scrolls to the block that was asked for, once: gradings and refetches never move the view afterwards. */
export function useIrAlBloque(bloque: number | null, ficha: FichaDgt) {
  const scrollRef = useRef<ScrollView>(null);
  const posiciones = useRef(new Map<number, number>());
  const hecho = useRef(false);

  useEffect(() => {
    if (bloque === null || hecho.current) return;
    const timer = setTimeout(() => {
      const y = posiciones.current.get(bloque);
      // Not laid out yet: hecho stays false, so the next change of ficha tries again.
      if (y === undefined) return;
      // A block at 200 is scrolled to 192; one at 5 to 0, not -3.
      scrollRef.current?.scrollTo({ y: Math.max(0, y - MARGEN), animated: true });
      hecho.current = true;
    }, ESPERA_MS);
    // A new ficha within the wait starts it afresh.
    return () => clearTimeout(timer);
  }, [bloque, ficha]);

  const colocado = (numero: number, { nativeEvent }: LayoutChangeEvent) =>
    void posiciones.current.set(numero, nativeEvent.layout.y);

  return { scrollRef, colocado };
}
