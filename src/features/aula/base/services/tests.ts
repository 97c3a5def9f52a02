import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

const Pregunta = v.object({
  id: read.id,
  enunciado: read.text,
  /** Show it through `aulaImageUri`. */
  imagen_url: read.textOrNull,
  // An answer is the place of its option: none may be dropped.
  opciones: v.array(v.object({ texto: read.textOr(''), es_correcta: read.flag })),
  explicacion: read.textOrNull,
});

const Preguntas = v.object({ preguntas: read.rows(Pregunta) });

const Resultado = v.object({
  score: read.number,
  total: read.number,
  aprobado: read.flag,
  /** The platform already held an attempt with this `client_test_uuid`. */
  ya_registrado: read.flag,
});

const Temas = v.object({
  temas: read.rows(
    v.object({
      id: read.id,
      nombre: read.textOr(''),
      bloque: read.textOr(''),
      n_preguntas: read.numberOr(0),
    }),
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
export const getPreguntasTest = (categoria: number, modo: string, token: string, n?: number, tema?: number) =>
  api.get(Preguntas, '/aula/test/preguntas', {
    params: { categoria, modo, token, ...(n ? { n } : {}), ...(tema ? { tema } : {}) },
  });

export const finalizarTest = async ({ modo_test, tema_id, ...entrega }: EntregaTest, token: string) => {
  const body = { ...entrega, ...(modo_test && { modo_test, ...(tema_id && { tema_id }) }) };
  return api.post(Resultado, '/aula/test/finalizar', body, { params: { token } });
};

export const getTemas = (categoria: number, token: string) =>
  api.get(Temas, '/aula/temas', { params: { categoria, token } });
