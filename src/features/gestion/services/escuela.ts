/*
 * Reads the school's vehicles and instructors from the platform, checks them against their schemas
 * and returns the bare arrays without the enclosing object.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

const vehiculoSchema = v.object({
  id: read.id,
  matricula: read.textOr(''),
  nombre: read.textOrNull,
  marca: read.textOrNull,
  permiso: read.textOrNull,
  tipo_vehiculo: read.textOrNull,
});

/**
 * Both ids may be null, unlike a vehicle's: `id` alone cannot key a row, and `persona_id` must be
 * checked before asking for hours.
 */
const profesorSchema = v.object({
  id: read.idOrNull,
  persona_id: read.idOrNull,
  nombre: read.textOrNull,
  apellidos: read.textOrNull,
  movil: read.textOrNull,
  email: read.textOrNull,
});

export type VehiculoFlota = v.InferOutput<typeof vehiculoSchema>;
export type ProfesorAutoescuela = v.InferOutput<typeof profesorSchema>;

/** The school's whole fleet: not the vehicles of one instructor. */
export const fetchFlota = async () =>
  (await api.get(v.object({ vehiculos: read.rows(vehiculoSchema) }), '/mobile/vehiculos')).vehiculos;

export const fetchProfesores = async () =>
  (await api.get(v.object({ profesores: read.rows(profesorSchema) }), '/mobile/profesores')).profesores;
