import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

import { BOLSA, id, type IdBolsa, idOrNull, listaEn, textos } from './campos';

const ofertaSchema = v.object({
  id,
  /** "activa", "pausada" or "completa". */
  estado: read.textOrNull,
  sombrero: read.textOrNull,
  prestadora_franquicia_id: idOrNull,
  prestadora_nombre: read.textOrNull,
  permiso_id: idOrNull,
  permiso: read.textOrNull,
  /** Their slugs. */
  zonas: textos,
  precio_clase: read.numberOrNull,
  plazas_libres: read.numberOrNull,
  plazas_total: read.numberOrNull,
  plazo_dias: read.numberOrNull,
  rango: read.textOrNull,
});

export type OfertaBolsa = v.InferOutput<typeof ofertaSchema>;

/** An instructor teaches through a school of their own, or for one that has them on its staff. */
export type Sombrero = 'independiente' | 'adscrito';

export interface DatosNuevaOferta {
  sombrero: Sombrero;
  prestadora_franquicia_id: IdBolsa;
  permiso_id: IdBolsa;
  zonas: string[];
  plazo_dias: number;
  plazas_total: number;
  /** False stores the offer paused. */
  activar: boolean;
  /** Only an independent offer has a price of its own. */
  precio_clase?: number;
  /** The manager's, when the platform has asked for it. */
  pin?: string;
}

export interface CambiosOferta {
  estado: 'activa' | 'pausada';
}

export const getOfertas = () => api.get(listaEn('ofertas', ofertaSchema), `${BOLSA}/ofertas`);

export async function crearOferta(datos: DatosNuevaOferta) {
  await api.post(`${BOLSA}/ofertas`, datos);
}

export async function editarOferta(ofertaId: IdBolsa, cambios: CambiosOferta) {
  await api.patch(BOLSA + path`/ofertas/${ofertaId}`, cambios);
}
