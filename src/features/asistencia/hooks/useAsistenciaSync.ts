import { useEffect } from 'react';

import { network } from '@/shared/native-safe/network';
import { hayConexion } from '@/shared/offline/hayConexion';
import { ownership } from '@/shared/offline/ownership';
import { showToast } from '@/shared/ui/feedback/showToast';

import { colaAsistencia, ESPERA_MS } from '../services/colaAsistencia';
import { useAsistenciaStore } from '../store';

function descartarAjenas() {
  const ajenas = useAsistenciaStore.getState().pendingActions.filter(ownership('account').isForeign);
  if (ajenas.length === 0) return;
  ajenas.forEach(colaAsistencia.remove);
  showToast(`Se descartaron ${ajenas.length} registros pendientes de otra cuenta`, 'info');
}

async function processSync(enPanel: boolean) {
  if (enPanel) descartarAjenas();
  if (await hayConexion()) await colaAsistencia.flush();
}

/**
 * Sends the queued rolls shortly after it mounts and after each report of a connection, reachable or not.
 * The dashboard's (`enPanel`) also discards another account's, and follows each pass with the next; elsewhere the
 * queue comes back at its own, slower pace.
 */
export function useAsistenciaSync({ enPanel = false } = {}) {
  const pendiente = useAsistenciaStore(
    ({ pendingActions, isSyncing }) => pendingActions.length > 0 && !(enPanel && isSyncing),
  );

  useEffect(() => {
    if (!pendiente) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    function programar() {
      clearTimeout(timer);
      timer = setTimeout(() => void processSync(enPanel), ESPERA_MS);
    }
    programar();
    const stop = network.watch(({ connected }) => connected && programar());
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [pendiente, enPanel]);
}
