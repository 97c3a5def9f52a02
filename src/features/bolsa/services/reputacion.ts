/*
 * Fetches the instructor's reputation in one request and parses it into figures and a history of
 * terms.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

import { BOLSA, nombreAlumno } from './campos';

const plazoSchema = v.object({ alumno: nombreAlumno, fecha: read.textOrNull, resultado: read.textOr('') });

/**
 * A streak below zero is raised to zero, so screens can count on cumplidos_seguidos being zero or
 * more: -2 becomes 0 and 3 stays 3.
 */
const reputacionSchema = v.object({
  techo_rango: read.textOrNull,
  techo_reducido_hasta: read.textOrNull,
  cumplidos_seguidos: v.pipe(
    read.numberOr(0),
    v.transform((seguidos) => Math.max(0, seguidos)),
  ),
  /** Terms met, out of those that are closed. */
  plazos: read.objectOrEmpty({ cumplidos: read.numberOr(0), total: read.numberOr(0) }),
  aptos_primera_pct: read.numberOrNull,
  clases_firmadas: read.numberOrNull,
  contratos_vivos: read.numberOrNull,
  historial: read.rows(plazoSchema),
});

export type ReputacionBolsa = v.InferOutput<typeof reputacionSchema>;

export const getReputacion = () => api.get(reputacionSchema, `${BOLSA}/reputacion`);
