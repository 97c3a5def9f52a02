import * as v from 'valibot';

import { api } from '@/shared/api';
import { errorField, isApiError } from '@/shared/api/ApiError';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

/** The evaluations that the platform holds take the token as a header. */
const enCabecera = (token: string) => ({ headers: { 'x-aula-token': token } });

const Apertura = v.object({ test_id: read.id });

export type AperturaEvaluacion =
  | { estado: 'abierta'; test: v.InferOutput<typeof Apertura> }
  | { estado: 'en_curso'; test_id: number; mensaje: string }
  | { estado: 'caducada' | 'tope'; mensaje: string };

export async function abrirEvaluacion(token: string, piezaId: number): Promise<AperturaEvaluacion> {
  try {
    const test = await api.post(
      Apertura,
      path`/aula/aprende/evaluacion/${piezaId}/abrir`,
      {},
      { params: { token } },
    );
    return { estado: 'abierta', test };
  } catch (error) {
    if (!isApiError(error) || error.status !== 409) throw error;
    const code = errorField(error, 'error');
    const mensaje = errorField(error, 'mensaje', 'message');
    const test_id = v.parse(read.idOrNull, error.body.test_id);
    if (code === 'en_curso' && test_id !== null)
      return { estado: code, test_id, mensaje: mensaje ?? 'Tienes un test sin terminar.' };
    if (code === 'caducada' || code === 'tope')
      return { estado: code, mensaje: mensaje ?? 'Ahora no puedes hacer la evaluación.' };
    throw error;
  }
}

const pregunta = {
  /** The key under which its answer is saved. */
  orden: read.number,
  pregunta_id: read.numberOr(0),
  enunciado: read.textOr(''),
  imagen_url: read.textOrNull,
  respuesta_idx: read.numberOrNull,
};

const Test = v.object({
  /** "en_curso" or missing while the test runs. */
  estado: read.textOrNull,
  tiempo_limite_min: read.numberOrNull,
  fecha_inicio: read.textOrNull,
  // The platform grades every question, also one that was not shown: none may be dropped.
  preguntas: read.list(v.object({ ...pregunta, opciones: v.array(v.object({ texto: read.textOr('') })) })),
});

const Corregida = v.object({
  ...pregunta,
  opciones: v.array(v.object({ texto: read.textOr(''), es_correcta: read.onlyTrue })),
  explicacion: read.textOrNull,
});

const Correccion = v.object({
  aciertos: read.number,
  /** "apto" when the evaluation is passed. */
  resultado: read.textOrNull,
  // Its length is the total of the score: all of it, or none.
  correccion: v.fallback(read.list(Corregida), () => []),
});

export type TestPublico = v.InferOutput<typeof Test>;
export type CorreccionTestPublico = v.InferOutput<typeof Correccion>;

export const getPublicTest = (token: string, testId: number) =>
  api.get(Test, path`/aula/public-test/${testId}`, { ...enCabecera(token), params: { token } });

export async function responderPublicTest(
  token: string,
  testId: number,
  orden: number,
  respuesta_idx: number,
) {
  await api.patch(path`/aula/public-test/${testId}`, { orden, respuesta_idx }, enCabecera(token));
}

export const finalizarPublicTest = (token: string, testId: number) =>
  api.post(Correccion, path`/aula/public-test/${testId}/finalizar`, {}, enCabecera(token));
