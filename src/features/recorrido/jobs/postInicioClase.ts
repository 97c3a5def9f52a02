import { postInicio } from '../services/inicio';
import { recorridoGuardado, useRecorridoStore } from '../store';

/** Starts a class. Every try for one carries the same key, also after a restart. */
export async function postInicioClase(claseId: number, km_salida: number, gps_activo: boolean) {
  // A phone that cannot read or save the key must still be able to start its class.
  await recorridoGuardado.restored().catch(() => {});
  const idempotency_key = useRecorridoStore.getState().ensureInicioKey(claseId);
  await recorridoGuardado.saved().catch(() => {});
  await postInicio(claseId, { km_salida, gps_activo, idempotency_key });
}
