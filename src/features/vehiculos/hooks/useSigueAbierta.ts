import { useLayoutEffect, useRef } from 'react';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';

/** `useEstaDelante` for a sheet: to ask after a wait whether it is still open, on the screen that is in front. */
export function useSigueAbierta(visible: boolean) {
  const estaDelante = useEstaDelante();
  const abierta = useRef(visible);
  useLayoutEffect(() => {
    abierta.current = visible;
  }, [visible]);
  return () => abierta.current && estaDelante();
}
