import { useEffect, useRef } from 'react';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';

/**
 * `useEstaDelante` for a sheet, which the user may also have closed, or opened for something else, while its request
 * was on its way. `abierta` is true, or the id of what it shows.
 */
export function useSigueAbierta(abierta: boolean | number | null): () => boolean {
  const estaDelante = useEstaDelante();
  const ahora = useRef(abierta);
  useEffect(() => {
    ahora.current = abierta;
  }, [abierta]);
  return () => Boolean(abierta) && ahora.current === abierta && estaDelante();
}
