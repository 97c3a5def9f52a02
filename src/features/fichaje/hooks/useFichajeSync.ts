import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'zustand';

import type { ColaFichajes } from '../services/crearCola';

interface Opciones {
  cola: ColaFichajes;
  /** After a pass in which the platform took queued events. */
  onFlushed?: () => void;
}

/** Sends what waits in a clock's queue, and counts it. */
export function useFichajeSync({ cola, onFlushed }: Opciones) {
  const avisar = useEffectEvent(() => onFlushed?.());
  useEffect(() => {
    cola.flushSoon();
    return cola.alEnviar(() => avisar());
  }, [cola]);

  const pendingCount = useStore(
    cola.store,
    ({ pendingEventos, enCurso }) =>
      pendingEventos.filter(({ evento }) => !enCurso.includes(evento.clientUuid)).length,
  );
  return { pendingCount };
}
