import { useLayoutEffect, useRef, useState } from 'react';

/**
 * To ask after a wait whether a sheet is still open, and for the same thing: `abierta` is true, or the id of what it
 * shows. A sheet that was closed and opened again meanwhile is another one: what is being done in it now must stay. An
 * open sheet lies above every screen, so it still has to close when another screen has come over its own. Before
 * navigating, ask `useEstaDelante`.
 */
export function useSigueAbierta(abierta: boolean | number | null): () => boolean {
  // An object of its own for each opening.
  const [apertura, setApertura] = useState({ abierta });
  if (apertura.abierta !== abierta) setApertura({ abierta });
  const ahora = useRef<typeof apertura | null>(null);
  useLayoutEffect(() => {
    ahora.current = apertura;
    return () => {
      ahora.current = null;
    };
  }, [apertura]);
  return () => Boolean(apertura.abierta) && ahora.current === apertura;
}
