import { useLayoutEffect, useRef } from 'react';

/** To ask after a wait whether a sheet is still open. One that is open lies above every screen. */
export function useSigueAbierta(visible: boolean) {
  const abierta = useRef(visible);
  useLayoutEffect(() => {
    abierta.current = visible;
    return () => {
      abierta.current = false;
    };
  }, [visible]);
  return () => abierta.current;
}
