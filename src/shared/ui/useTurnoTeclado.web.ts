import { type RefObject, useLayoutEffect } from 'react';
import type { View } from 'react-native';

/**
 * Keeps the keyboard in the uppermost layer of a window: it goes to a layer that opens above another one, cannot get
 * into a covered one, and comes back to where it was there.
 */
export function useTurnoTeclado(layer: RefObject<View | null>, covered: boolean, isGuest: boolean) {
  useLayoutEffect(() => {
    const element = layer.current as unknown as HTMLElement;
    if (isGuest) element.focus();
  }, [layer, isGuest]);

  useLayoutEffect(() => {
    if (!covered) return;
    const element = layer.current as unknown as HTMLElement;
    const last = document.activeElement as HTMLElement | null;
    element.toggleAttribute('inert', true);
    return () => {
      element.toggleAttribute('inert', false);
      last?.focus();
    };
  }, [layer, covered]);
}
