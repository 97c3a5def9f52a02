import { useEffect, useState } from 'react';

import type { Clase } from '../../services/agenda';

const ESPERA_MS = 5000;
const DESTELLO_MS = 1000;

/** Marks a new copy for a moment once it is among the classes, unless it takes too long to arrive. */
export function useCopiaResaltada(clases: Clase[]) {
  const [copiaId, resaltar] = useState<number | null>(null);
  const llegada = clases.some(({ id }) => id === copiaId);
  useEffect(() => {
    if (copiaId === null) return;
    const timer = setTimeout(() => resaltar(null), llegada ? DESTELLO_MS : ESPERA_MS);
    return () => clearTimeout(timer);
  }, [copiaId, llegada]);
  return { resaltada: llegada ? copiaId : null, resaltar };
}
