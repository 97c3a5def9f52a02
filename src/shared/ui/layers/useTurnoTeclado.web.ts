import { type RefObject, useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

/**
 * Keeps the keyboard in the uppermost layer of a window: it goes to a layer that opens above another one, cannot get
 * into a covered one, and comes back to where it was there.
 */
export function useTurnoTeclado(layer: RefObject<View | null>, covered: boolean, isGuest: boolean) {
  const last = useRef<HTMLElement | null>(null);

  useLayoutEffect(() => {
    const element = layer.current as unknown as HTMLElement;
    const remember = ({ target }: FocusEvent) => {
      last.current = target as HTMLElement;
    };
    element.addEventListener('focusin', remember);
    // A field that takes the focus by itself keeps it.
    if (isGuest && !element.contains(document.activeElement)) element.focus();
    return () => element.removeEventListener('focusin', remember);
  }, [layer, isGuest]);

  useLayoutEffect(() => {
    if (!covered) return;
    const element = layer.current as unknown as HTMLElement;
    element.toggleAttribute('inert', true);
    return () => {
      element.toggleAttribute('inert', false);
      last.current?.focus();
    };
  }, [layer, covered]);
}
