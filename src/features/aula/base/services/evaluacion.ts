import * as v from 'valibot';

import { api } from '@/shared/api';
import { isApiError } from '@/shared/api/ApiError';
import { path } from '@/shared/api/path';
import { readAnswer } from '@/shared/api/readAnswer';

/** The evaluations that the platform holds take the token as a header. */
const enCabecera = (token: string) => ({ headers: { 'x-aula-token': token } });

const Apertura = v.object({ test_id: v.number() });

export type AperturaEvaluacion =
  | { estado: 'abierta'; test: v.InferOutput<typeof Apertura> }
  | { estado: 'en_curso'; test_id: number; mensaje: string }
  | { estado: 'caducada' | 'tope'; mensaje: string };

export async function abrirEvaluacion(token: string, piezaId: number): Promise<AperturaEvaluacion> {
  try {
    const respuesta = await api.post(
      path`/aula/aprende/evaluacion/${piezaId}/abrir`,
      {},
      { params: { token } },
    );
    return { estado: 'abierta', test: readAnswer(Apertura, respuesta) };
  } catch (error) {
    if (!isApiError(error) || error.status !== 409) throw error;
    const { code, serverText, body } = error;
    if (code === 'en_curso' && typeof body.test_id === 'number')
      return {
        estado: code,
        test_id: body.test_id,
        mensaje: serverText ?? 'Tienes un test sin terminar.',
      };
    if (code === 'caducada' || code === 'tope')
      return { estado: code, mensaje: serverText ?? 'Ahora no puedes hacer la evaluación.' };
    throw error;
  }
}

const pregunta = {
  orden: v.number(),
  pregunta_id: v.number(),
  enunciado: v.string(),
  imagen_url: v.nullish(v.string(), null),
  respuesta_idx: v.nullish(v.number(), null),
};

const Test = v.object({
  /** "en_curso" or missing while the test runs. */
  estado: v.nullish(v.string()),
  tiempo_limite_min: v.nullish(v.number()),
  fecha_inicio: v.nullish(v.string()),
  preguntas: v.nullish(
    v.array(
      v.object({
        ...pregunta,
        opciones: v.array(v.object({ texto: v.string() })),
      }),
    ),
    [],
  ),
});

const Correccion = v.object({
  aciertos: v.number(),
  /** "apto" when the evaluation is passed. */
  resultado: v.nullish(v.string()),
  correccion: v.nullish(
    v.array(
      v.object({
        ...pregunta,
        opciones: v.array(v.object({ texto: v.string(), es_correcta: v.nullish(v.boolean(), false) })),
        explicacion: v.nullish(v.string(), null),
      }),
    ),
    [],
  ),
});

export type TestPublico = v.InferOutput<typeof Test>;
export type CorreccionTestPublico = v.InferOutput<typeof Correccion>;

export const getPublicTest = async (token: string, testId: number) =>
  readAnswer(
    Test,
    await api.get(path`/aula/public-test/${testId}`, { ...enCabecera(token), params: { token } }),
  );

export async function responderPublicTest(
  token: string,
  testId: number,
  orden: number,
  respuesta_idx: number,
) {
  await api.patch(path`/aula/public-test/${testId}`, { orden, respuesta_idx }, enCabecera(token));
}

export const finalizarPublicTest = async (token: string, testId: number) =>
  readAnswer(Correccion, await api.post(path`/aula/public-test/${testId}/finalizar`, {}, enCabecera(token)));
