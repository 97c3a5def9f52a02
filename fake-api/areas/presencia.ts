import type { Area } from '../area';
import { ok, refuse } from '../http';

interface Posicion {
  lat: number;
  lng: number;
  fuente: string;
}

/** Where each instructor was last seen, for the office's map. */
export const presencia = ((on) => {
  const datos = {
    /** By account. */
    posiciones: new Map<number, Posicion>(),
    /** The school does not want to know. */
    desactivado: false,
  };

  on('POST', '/mobile/profesor/presencia', ({ body, session }) => {
    const { lat, lng, fuente } = body ?? {};
    if (!Number.isFinite(lat) || !Number.isFinite(lng) || !['clase', 'foreground'].includes(fuente))
      return refuse(400, 'posicion_invalida');
    if (datos.desactivado) return ok({ ok: true, desactivado: true });
    datos.posiciones.set(session.userId, { lat, lng, fuente });
    return ok({ ok: true });
  });

  on('DELETE', '/mobile/profesor/presencia', ({ session }) => {
    datos.posiciones.delete(session.userId);
    return ok({ ok: true });
  });

  return datos;
}) satisfies Area;
