import { createContext, use, useEffect } from 'react';

import { useSinGuardar } from '@/shared/hooks/sinGuardar';

import { retenerGuardado } from '../jobs/guardado/cola';

/** The draft whose capture is around a step. */
export const ClaveCaptura = createContext<string | null>(null);

/**
 * For a step: `hay` says that something was typed, scanned or chosen in it that is not in the draft yet. Until it is
 * handed in or the step is left, no save replaces the step by its saved page, and no update restarts the app unasked.
 */
export function useSinEntregar(hay: boolean) {
  const clave = use(ClaveCaptura);
  useSinGuardar(hay);
  useEffect(() => (hay && clave !== null ? retenerGuardado(clave) : undefined), [hay, clave]);
}
