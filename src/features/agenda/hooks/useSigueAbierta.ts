import { useEffect, useRef } from 'react';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';

/** `useEstaDelante` for a sheet, which the user may also have closed while its request was on its way. */
export function useSigueAbierta(visible: boolean): () => boolean {
  const estaDelante = useEstaDelante();
  const abierta = useRef(visible);
  useEffect(() => {
    abierta.current = visible;
  }, [visible]);
  return () => abierta.current && estaDelante();
}
