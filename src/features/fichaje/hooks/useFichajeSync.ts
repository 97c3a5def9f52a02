import { useEffect, useEffectEvent } from 'react';

import type { ColaFichajes } from '../jobs/crearCola';

interface Opciones {
  cola: ColaFichajes;
  /** After a pass in which the platform took queued events. */
  onFlushed?: () => void;
}

/** Sends what waits in a clock's queue, and counts it. */
export function useFichajeSync({ cola, onFlushed }: Opciones) {
  const { useFlusher, useWaiting, alEnviar } = cola;
  useFlusher();
  const avisar = useEffectEvent(() => onFlushed?.());
  useEffect(() => alEnviar(() => avisar()), [alEnviar]);
  return { pendingCount: useWaiting().length };
}
