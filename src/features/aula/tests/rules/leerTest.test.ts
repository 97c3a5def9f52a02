/*
 * Checks how an evaluation and its correction are read from the platform's form.
 */
import { leerCorreccion, leerEvaluacion } from './leerTest';

/**
 * The id is ten times the order, so the ids reveal how the questions were sorted.
 */
const pregunta = (orden: number, respuesta_idx: number | null) => ({
  orden,
  pregunta_id: orden * 10,
  enunciado: `¿${orden}?`,
  imagen_url: null,
  opciones: [{ texto: 'a', es_correcta: true }],
  explicacion: null,
  respuesta_idx,
});

test('an evaluation keeps the order and the saved answers of the platform', () => {
  // Sorted to 1, 2, 3, the answers are 0, null and -1, and the last also becomes null.
  const preguntas = [pregunta(3, -1), pregunta(1, 0), pregunta(2, null)];
  const test = leerEvaluacion({ preguntas, estado: null, tiempo_limite_min: null, fecha_inicio: null }, 0);
  expect(test.preguntas.map(({ id }) => id)).toEqual([10, 20, 30]);
  expect(test.respuestas).toEqual([0, null, null]);
});

test('an empty correction leaves the questions as they were and counts them', () => {
  const { correccion, resultado } = leerCorreccion({ aciertos: 2, correccion: [], resultado: 'apto' }, 5);
  expect(correccion).toBeNull();
  expect(resultado).toMatchObject({ total: 5, superado: true });
});
