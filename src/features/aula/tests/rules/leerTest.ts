/*
 * Turns what the platform sends for practice tests, evaluations and corrections into the
 * questions, answers and seconds that an attempt works with. All three go through leerPregunta.
 * Answers are matched to questions by index alone, so both lists have to be made from one list in
 * one order.
 */
import type { CorreccionTestPublico, PreguntaTest, TestPublico } from '@/features/aula/base';

import type { Pregunta, Resultado, Test } from './intento';
import { segundosRestantes } from './segundosRestantes';

type DelServidor = Pick<PreguntaTest, 'enunciado' | 'imagen_url'> & {
  orden: number;
  opciones: { texto: string; es_correcta?: boolean }[];
  explicacion?: string | null;
};

/**
 * An option without es_correcta counts as not right, so questions sent without it have no right
 * option until a correction replaces them. A blank explanation becomes null.
 */
const leerPregunta = (
  id: number,
  { orden, enunciado, imagen_url, opciones, explicacion }: DelServidor,
): Pregunta => ({
  id,
  orden,
  enunciado,
  imagen: imagen_url,
  opciones: opciones.map(({ texto, es_correcta }) => ({ texto, esCorrecta: es_correcta === true })),
  explicacion: explicacion?.trim() || null,
});

/**
 * Sorts a copy, because sort would reorder the caller's list in place.
 */
const porOrden = <T extends { orden: number }>(lista: T[]) =>
  [...lista].sort((una, otra) => una.orden - otra.orden);

/** A saved answer; the platform also writes "none" as a negative number. */
const elegida = (indice: number | null) => (indice !== null && indice >= 0 ? indice : null);

/**
 * Practice questions keep the order in which they came, numbered from 1. Each gives a minute: 20
 * questions make 1200 seconds.
 */
export const leerPractica = (preguntas: PreguntaTest[]): Test => ({
  preguntas: preguntas.map((una, i) => leerPregunta(una.id, { ...una, orden: i + 1 })),
  respuestas: preguntas.map(() => null),
  segundos: preguntas.length * 60,
});

/** An evaluation as it stands at `ahora`. */
export function leerEvaluacion(test: TestPublico, ahora: number): Test {
  // Sorted once for both lists below, which keeps each answer at the index of its question.
  const preguntas = porOrden(test.preguntas);
  return {
    preguntas: preguntas.map((una) => leerPregunta(una.pregunta_id, una)),
    respuestas: preguntas.map((una) => elegida(una.respuesta_idx)),
    segundos: segundosRestantes(
      {
        minutos: test.tiempo_limite_min ?? null,
        inicio: test.fecha_inicio ?? null,
        preguntas: preguntas.length,
      },
      ahora,
    ),
  };
}

interface Corregido {
  resultado: Resultado;
  /** The questions with their right options; null when the platform sent none. */
  correccion: Pick<Test, 'preguntas' | 'respuestas'> | null;
}

/**
 * `preguntas` is the number of questions in the test; it serves as the total only when the
 * correction is empty.
 */
export function leerCorreccion(
  { aciertos, resultado, correccion }: CorreccionTestPublico,
  preguntas: number,
): Corregido {
  const corregidas = porOrden(correccion);
  return {
    resultado: {
      aciertos,
      total: corregidas.length || preguntas,
      superado: resultado === 'apto',
      yaRegistrado: false,
    },
    correccion: corregidas.length
      ? {
          preguntas: corregidas.map((una) => leerPregunta(una.pregunta_id, una)),
          respuestas: corregidas.map((una) => elegida(una.respuesta_idx)),
        }
      : null,
  };
}
