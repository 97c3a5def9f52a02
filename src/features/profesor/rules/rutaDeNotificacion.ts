/*
 * Turns the loose data of a push into a typed route. The ids pass through `idDeEnlace` first, then
 * the kinds are tried in turn, and a usable vehicle id is the last resort.
 */
import type { Href } from 'expo-router';

import { fechaClaveDePush } from '@/shared/format/zonas';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';

/** The screen that a notification is about; null when it names none. */
export function rutaDeNotificacion(datos: Record<string, unknown>): Href | null {
  const { tipo } = datos;
  const alumno = idDeEnlace(datos.alumnoPersonaId);
  const clase = idDeEnlace(datos.claseId);
  const vehiculo = idDeEnlace(datos.vehiculo_id);

  // Stands before the vehicle fallback, since such a payload may carry a `vehiculo_id` as well.
  if (tipo === 'bolsa_candidatura')
    return { pathname: '/(app)/(profesor)/(tabs)/bolsa', params: { seccion: 'candidatos' } };
  if (tipo === 'mensaje_alumno' && alumno)
    return { pathname: '/(app)/(profesor)/mensajes/[alumnoId]', params: { alumnoId: String(alumno) } };
  if (tipo === 'solicitud_resuelta') return { pathname: '/(app)/(profesor)/mis-solicitudes' };
  if (tipo === 'clase_estado' && clase) {
    // The date is optional: without a readable one the route goes out with the id alone.
    const fecha = fechaClaveDePush(datos.fecha);
    return {
      pathname: '/(app)/(profesor)/clase/[id]',
      params: { id: String(clase), ...(fecha && { fecha }) },
    };
  }
  // Reached by other kinds, and by a message or class whose own id was unusable.
  return vehiculo ? { pathname: '/(app)/(profesor)/vehiculo/[id]', params: { id: String(vehiculo) } } : null;
}
