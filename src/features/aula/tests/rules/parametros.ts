import { enteroDe } from '@/shared/navigation/enteroDe';

export type Parametros = Record<string, string | undefined>;

/** The course topic that opened a test, and to which it leads back. */
interface TemaDeCurso {
  curso: number;
  tema: number;
  categoria: number | null;
}

export interface Evaluacion {
  clase: 'evaluacion';
  testId: number;
  origen: TemaDeCurso | null;
}

export interface Practica {
  clase: 'practica';
  /** Without it there is nothing to draw questions from. */
  categoria: number | null;
  modo: string;
  n?: number;
  /** The topic of the question bank. */
  tema?: number;
  origen: TemaDeCurso | null;
}

export type TestPedido = Evaluacion | Practica;

const deCurso = (curso: number | null, tema: number | null, categoria: number | null): TemaDeCurso | null =>
  curso !== null && tema !== null ? { curso, tema, categoria } : null;

/**
 * What the player was opened for. `tema` has two meanings: in a topic evaluation it is the topic of the course,
 * in a generated test the topic of the question bank.
 */
export function testPedido(parametros: Parametros): TestPedido {
  const testId = enteroDe(parametros.testId);
  const categoria = enteroDe(parametros.categoria);
  const curso = enteroDe(parametros.curso);
  if (testId !== null) {
    return { clase: 'evaluacion', testId, origen: deCurso(curso, enteroDe(parametros.tema), categoria) };
  }
  return {
    clase: 'practica',
    categoria,
    modo: parametros.modo || 'aleatorio',
    n: enteroDe(parametros.n) || undefined,
    tema: enteroDe(parametros.tema) || undefined,
    origen: deCurso(curso, enteroDe(parametros.temaCurso), categoria),
  };
}

const TITULOS = new Map([
  ['examen_dgt', 'Examen DGT'],
  ['aleatorio', 'Test aleatorio'],
  ['dificultad', 'Preguntas difíciles'],
  ['evolucion', 'Repaso por evolución'],
  ['tematico', 'Test por temas'],
  ['falladas', 'Test de fallos'],
]);

export function tituloTest(pedido: TestPedido) {
  return pedido.clase === 'evaluacion' ? 'Evaluación del tema' : (TITULOS.get(pedido.modo) ?? 'Test');
}
