import { useEffect, useEffectEvent } from 'react';

/**
 * Listens to something outside React for as long as the caller is drawn: `useListener(onConnection, enviarVista)`.
 * Each caller gets a listener of its own. Written by hand in an effect, a listener that uses nothing of its component is
 * one and the same function for all of them (the React Compiler sees to that), and the first to close stops the others'.
 */
export function useListener(subscribe: (listener: () => void) => () => void, listener: () => void) {
  const tell = useEffectEvent(listener);
  useEffect(() => subscribe(() => tell()), [subscribe]);
}
