import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

import { BOLSA, id } from './campos';

const COMISION_RED_PCT_DEFAULT = 5;

const zonaSchema = v.pipe(
  v.object({ slug: read.text, label: read.textOrNull }),
  v.transform(({ slug, label }) => ({ slug, label: label ?? slug })),
);
const permisoSchema = v.object({ id, nombre: read.textOrNull, codigo: read.textOrNull });

const franquicia = { id, nombre: read.textOrNull, permisos: read.rowsOrNone(permisoSchema) };

const propiaSchema = v.object({
  ...franquicia,
  /** False when the school has no DGT numbering, without which it can publish nothing. */
  numeracion_ok: read.flagOr(true),
});

const adscritaSchema = v.object({
  ...franquicia,
  /** As the platform writes it. */
  precio_clase: read.textOrNull,
  plazo_adscrito_dias: read.numberOrNull,
});

const estadoSchema = v.object({
  adherido: read.onlyTrue,
  candidatos_pendientes: read.numberOr(0),
  /** The best rank that the instructor may publish now. */
  techo_rango: read.or(v.pipe(v.string(), v.nonEmpty()), 'gold'),
  techo_reducido_hasta: read.textOrNull,
  cumplidos_seguidos: read.numberOrNull,
  comision_red_pct: read.numberOr(COMISION_RED_PCT_DEFAULT),
  zonas: read.rowsOrNone(zonaSchema),
  permisos_acreditados: read.rowsOrNone(permisoSchema),
  franquicia_propia: read.orNull(propiaSchema),
  /** The schools that have the instructor on their staff. */
  franquicias_adscritas: read.rowsOrNone(adscritaSchema),
});

export type ZonaBolsa = v.InferOutput<typeof zonaSchema>;
export type PermisoBolsa = v.InferOutput<typeof permisoSchema>;

export type EstadoBolsa = v.InferOutput<typeof estadoSchema>;

export const getEstado = () => api.get(estadoSchema, `${BOLSA}/estado`);
