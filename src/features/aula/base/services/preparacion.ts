/*
 * Fetches how prepared a student is in one category, overall and per block, together with the
 * latest tests. The category goes into the path and the token into the query, and the answer is
 * checked against the schema before a caller gets it.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

/** Without a traffic light, as with an unknown one, there are "no data". */
const semaforo = read.textOr('gris');

/**
 * The two shares of right answers can be null, which keeps "not known" apart from a real 0%; the
 * counts fall back to 0 instead.
 */
const Preparacion = v.object({
  semaforoGlobal: semaforo,
  pctAciertosGlobal: read.numberOrNull,
  totalTestsCompletados: read.numberOr(0),
  bloques: read.rows(
    v.object({
      codigo: read.text,
      orden: read.numberOr(0),
      titulo: read.textOr(''),
      semaforo,
      distribucionExamenPct: read.numberOr(0),
      pctCompletado: read.numberOr(0),
      totalRespondidas: read.numberOr(0),
      totalEnBanco: read.numberOr(0),
      pctAciertos: read.numberOrNull,
    }),
  ),
  ultimosTests: read.rowsOrNone(
    v.object({
      testId: read.text,
      fecha: read.moment,
      aprobado: read.flag,
      aciertos: read.number,
      total: read.number,
    }),
  ),
});

export type PreparacionAula = v.InferOutput<typeof Preparacion>;

export const getPreparacion = (categoriaId: number, token: string) =>
  api.get(Preparacion, path`/aula/preparacion/${categoriaId}`, { params: { token } });
