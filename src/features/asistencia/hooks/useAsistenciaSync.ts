import { useEffect } from 'react';

import { hayConexion } from '@/shared/offline/hayConexion';
import { ownership } from '@/shared/offline/ownership';
import { showToast } from '@/shared/ui/feedback/showToast';

import { colaAsistencia, ESPERA_MS } from '../jobs/colaAsistencia';
import { useAsistenciaStore } from '../store';

function descartarAjenas() {
  const ajenas = useAsistenciaStore.getState().pendingActions.filter(ownership('account').isForeign);
  if (ajenas.length === 0) return;
  ajenas.forEach(colaAsistencia.remove);
  showToast(`Se descartaron ${ajenas.length} registros pendientes de otra cuenta`, 'info');
}

async function processSync() {
  descartarAjenas();
  if (await hayConexion()) await colaAsistencia.flush();
}

/**
 * For the dashboard: while it is open, each pass is followed by the next as long as rolls wait, and another account's are
 * discarded. Elsewhere the queue comes back at its own, slower pace.
 */
export function useAsistenciaSync() {
  colaAsistencia.useFlusher();
  const pendiente = useAsistenciaStore(
    ({ pendingActions, isSyncing }) => pendingActions.length > 0 && !isSyncing,
  );
  useEffect(() => {
    if (!pendiente) return;
    const timer = setTimeout(() => void processSync(), ESPERA_MS);
    return () => clearTimeout(timer);
  }, [pendiente]);
}
