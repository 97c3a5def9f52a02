import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import { readAnswer } from '@/shared/api/readAnswer';

const Preparacion = v.object({
  semaforoGlobal: v.string(),
  pctAciertosGlobal: v.nullish(v.number(), null),
  totalTestsCompletados: v.number(),
  bloques: v.array(
    v.object({
      codigo: v.string(),
      orden: v.number(),
      titulo: v.string(),
      semaforo: v.string(),
      distribucionExamenPct: v.number(),
      pctCompletado: v.number(),
      totalRespondidas: v.number(),
      totalEnBanco: v.number(),
      pctAciertos: v.nullish(v.number(), null),
    }),
  ),
  ultimosTests: v.array(
    v.object({
      testId: v.union([v.number(), v.string()]),
      fecha: v.string(),
      aprobado: v.boolean(),
      aciertos: v.number(),
      total: v.number(),
    }),
  ),
});

export type PreparacionAula = v.InferOutput<typeof Preparacion>;

export const getPreparacion = async (categoriaId: number, token: string) =>
  readAnswer(Preparacion, await api.get(path`/aula/preparacion/${categoriaId}`, { params: { token } }));
