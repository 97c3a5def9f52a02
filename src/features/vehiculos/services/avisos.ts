/*
 * Reads the warnings about the vehicles' deadlines and closes single ones, by a GET and a POST on
 * the same path. A warning has no id of its own: vehicle, type and deadline together name it.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

const AVISOS = '/mobile/profesor/vehiculos/avisos';

const avisoSchema = v.object({
  vehiculo_id: read.id,
  tipo: read.textOrNull,
  fecha_vencimiento: read.textOrNull,
  gravedad: read.or(v.picklist(['ambar', 'rojo']), 'ambar'),
  /** "cita": it is time to make an appointment. */
  fase: read.textOrNull,
  texto: read.textOr(''),
  /** One that cannot be closed is a fixed notice. */
  cerrable: read.flag,
});

export type AvisoVehiculo = v.InferOutput<typeof avisoSchema>;
export type ClaveAviso = Pick<AvisoVehiculo, 'vehiculo_id' | 'tipo' | 'fecha_vencimiento'>;

export const fetchAvisosVehiculos = () => api.get(v.object({ avisos: read.rows(avisoSchema) }), AVISOS);

/**
 * Picks the three fields by hand, so a whole warning passed in sends nothing more.
 */
export async function cerrarAvisoVehiculo({ vehiculo_id, tipo, fecha_vencimiento }: ClaveAviso) {
  await api.post(AVISOS, { vehiculo_id, tipo, fecha_vencimiento });
}
