import { useSyncExternalStore } from 'react';
import { Keyboard } from 'react-native';

function follow(changed: () => void) {
  const listeners = [
    Keyboard.addListener('keyboardDidShow', changed),
    Keyboard.addListener('keyboardDidHide', changed),
  ];
  return () => listeners.forEach((listener) => listener.remove());
}

/** Whether the on-screen keyboard is up. A browser never says that it is. */
export const useTecladoAbierto = () => useSyncExternalStore(follow, () => Keyboard.isVisible());
