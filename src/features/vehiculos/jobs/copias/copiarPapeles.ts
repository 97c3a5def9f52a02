/*
 * Fills the gaps among a vehicle's local papers in the background. Passes queue up behind
 * `ultima`, and each looks at the store again before every paper, so a copy that came meanwhile is
 * not fetched twice.
 */
import { useAuthStore } from '@/shared/session/useAuthStore';

import { estadoPapeles, PAPELES_VEHICULO } from '../../rules/papeles';
import type { PapelVehiculo } from '../../services/papeles';
import { descargarPapel } from './descargarPapel';
import { hastaElCierre } from './limpieza';
import { usePapelesVehiculoStore } from './store';

async function pasada(vehiculoId: number, documentos: PapelVehiculo[], signal: AbortSignal) {
  for (const i of PAPELES_VEHICULO.keys()) {
    if (signal.aborted || !useAuthStore.getState().user) return;
    const { entradas } = usePapelesVehiculoStore.getState();
    const { servidor, local } = estadoPapeles(documentos, entradas, vehiculoId, Date.now())[i]!;
    if (servidor && !local) await descargarPapel(vehiculoId, servidor).catch(() => {});
  }
}

let ultima = Promise.resolve();

/** Downloads the papers that have no good copy, one after the other. One that fails simply stays without a copy. */
export function copiarPapeles(vehiculoId: number, documentos: PapelVehiculo[]) {
  // Taken when the pass is requested, not when its turn comes: a logout also stops the passes
  // still waiting in the queue.
  const signal = hastaElCierre();
  ultima = ultima.then(() => pasada(vehiculoId, documentos, signal));
  return ultima;
}
