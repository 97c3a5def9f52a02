/*
 * Fetches the list of the instructor's vehicles and the detail of one, each checked against its
 * schema from `registros` before a caller gets it.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

import { detalleSchema, vehiculoSchema } from './registros';

const listaSchema = v.object({ vehiculos: read.rows(vehiculoSchema) });

export const fetchMisVehiculos = () => api.get(listaSchema, '/mobile/profesor/vehiculos');

export const fetchVehiculoDetalle = (vehiculoId: number) =>
  api.get(detalleSchema, path`/mobile/profesor/vehiculos/${vehiculoId}`);
