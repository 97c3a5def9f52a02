/*
 * Builds a notice's key from vehicle, type and due date, and tells whether some notice cannot be
 * closed; an empty list has none.
 */
import type { AvisoVehiculo, ClaveAviso } from '../services/avisos';

export const claveAviso = ({ vehiculo_id, tipo, fecha_vencimiento }: ClaveAviso) =>
  [vehiculo_id, tipo, fecha_vencimiento].join('|');

export const tieneAvisoFijo = (avisos: Pick<AvisoVehiculo, 'cerrable'>[]) =>
  avisos.some(({ cerrable }) => !cerrable);
