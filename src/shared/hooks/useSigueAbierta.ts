import { useLayoutEffect, useRef } from 'react';

/**
 * To ask after a wait whether a sheet is still open, and for the same thing: `abierta` is true, or the id of what it
 * shows. An open sheet lies above every screen, so it still has to close when another screen has come over its own.
 * Before navigating, ask `useEstaDelante`.
 */
export function useSigueAbierta(abierta: boolean | number | null): () => boolean {
  const ahora = useRef(abierta);
  useLayoutEffect(() => {
    ahora.current = abierta;
    return () => {
      ahora.current = null;
    };
  }, [abierta]);
  return () => Boolean(abierta) && ahora.current === abierta;
}
