import * as v from 'valibot';

import { api } from '@/shared/api';
import { readAnswer } from '@/shared/api/readAnswer';

const Pregunta = v.object({
  id: v.number(),
  enunciado: v.string(),
  /** Show it through `aulaImageUri`. */
  imagen_url: v.nullish(v.string(), null),
  opciones: v.array(v.object({ texto: v.string(), es_correcta: v.nullish(v.boolean(), false) })),
  explicacion: v.nullish(v.string(), null),
});

const Preguntas = v.object({ preguntas: v.array(Pregunta) });

const Resultado = v.object({
  score: v.number(),
  total: v.number(),
  aprobado: v.boolean(),
  /** The platform already held an attempt with this `client_test_uuid`. */
  ya_registrado: v.nullish(v.boolean(), false),
});

const Temas = v.object({
  temas: v.array(
    v.object({ id: v.number(), nombre: v.string(), bloque: v.string(), n_preguntas: v.number() }),
  ),
});

export type PreguntaTest = v.InferOutput<typeof Pregunta>;
export type ResultadoTest = v.InferOutput<typeof Resultado>;
export type TemasCategoria = v.InferOutput<typeof Temas>;

/** One whole attempt at a generated test. */
export interface EntregaTest {
  client_test_uuid: string;
  categoria_id: number;
  modo: string;
  iniciado_at: string;
  finalizado_at: string;
  preguntas: { pregunta_id: number; respuesta_seleccionada: number; acierto: boolean }[];
  /** With `tema_id`: the attempt counts for the topic of a course. */
  modo_test?: string;
  tema_id?: number;
}

/** `n` and `tema` that are missing or 0 leave the choice to the platform. */
export const getPreguntasTest = async (
  categoria: number,
  modo: string,
  token: string,
  n?: number,
  tema?: number,
) =>
  readAnswer(
    Preguntas,
    await api.get('/aula/test/preguntas', {
      params: { categoria, modo, token, ...(n ? { n } : {}), ...(tema ? { tema } : {}) },
    }),
  );

export const finalizarTest = async ({ modo_test, tema_id, ...entrega }: EntregaTest, token: string) => {
  const body = { ...entrega, ...(modo_test && { modo_test, ...(tema_id && { tema_id }) }) };
  return readAnswer(Resultado, await api.post('/aula/test/finalizar', body, { params: { token } }));
};

export const getTemas = async (categoria: number, token: string) =>
  readAnswer(Temas, await api.get('/aula/temas', { params: { categoria, token } }));
