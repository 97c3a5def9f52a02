import { useSyncExternalStore } from 'react';

import { seguirCache } from '@/shared/query/seguirCache';

import { claseEnCache } from '../jobs/claseEnCache';

/** A class as `claseEnCache` has it at any time, whichever screen has loaded it. */
export function useClaseEnCache(claseId: number) {
  const clase = useSyncExternalStore(seguirCache, () => claseEnCache(claseId).clase);
  const anticuada = useSyncExternalStore(seguirCache, () => claseEnCache(claseId).anticuada);
  return { clase, anticuada };
}
