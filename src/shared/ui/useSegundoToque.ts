import { useEffect, useState } from 'react';

const DOUBLE_TAP_MS = 300;

/**
 * True for as long as the second of two taps on what brought the caller up may still come: it is not meant for whatever
 * stands there now.
 */
export function useSegundoToque() {
  const [waiting, setWaiting] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setWaiting(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  return waiting;
}
