/*
 * Pins down which screen each notification payload opens, and that a payload with unusable ids
 * opens none.
 */
import { rutaDeNotificacion } from './rutaDeNotificacion';

/**
 * `toEqual` ignores undefined properties, so a route without `params` matches too.
 */
const ruta = (nombre: string, params?: object) => ({ pathname: `/(app)/(profesor)/${nombre}`, params });
const clase = (fecha: unknown) => ({ tipo: 'clase_estado', claseId: '7', fecha });

// An id of '0' is no id, so that message falls through to its vehicle. 23:30Z on the 10th is
// already the 11th in local time, and an unreadable date is left out while the class still opens.
it.each([
  [{ tipo: 'bolsa_candidatura', vehiculo_id: 3 }, ruta('(tabs)/bolsa', { seccion: 'candidatos' })],
  [{ tipo: 'mensaje_alumno', alumnoPersonaId: 501 }, ruta('mensajes/[alumnoId]', { alumnoId: '501' })],
  [{ tipo: 'mensaje_alumno', alumnoPersonaId: '0', vehiculo_id: '3' }, ruta('vehiculo/[id]', { id: '3' })],
  [{ tipo: 'solicitud_resuelta' }, ruta('mis-solicitudes')],
  [clase('2026-03-10'), ruta('clase/[id]', { id: '7', fecha: '2026-03-10' })],
  [clase('2026-03-10T23:30:00Z'), ruta('clase/[id]', { id: '7', fecha: '2026-03-11' })],
  [clase('pronto'), ruta('clase/[id]', { id: '7' })],
  [{ tipo: 'clase_estado', claseId: '7/../8' }, null],
  [{ vehiculo_id: -3 }, null],
  [{ tipo: 'otro', claseId: 7 }, null],
])('leads %j to %j', (datos, esperada) => expect(rutaDeNotificacion(datos)).toEqual(esperada));
