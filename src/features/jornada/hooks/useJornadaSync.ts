import { useShallow } from 'zustand/react/shallow';

import { useAuthStore } from '@/shared/session/useAuthStore';

import { colaJornada } from '../jobs/colaJornada';
import { useJornadaStore } from '../store';

/** Sends the taps that wait on the phone, and gives those of whoever is signed in. */
export function useJornadaSync() {
  colaJornada.useFlusher();
  const email = useAuthStore((state) => state.user?.email ?? null);
  const pendientes = useJornadaStore(
    useShallow((state) => state.pendingDe(email).map(({ evento }) => evento)),
  );
  const isSyncing = useJornadaStore((state) => state.isSyncing);
  return { pendientes, isSyncing, processSync: colaJornada.flush };
}
