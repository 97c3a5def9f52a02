type Parametro = string | string[] | undefined;

const texto = (valor: Parametro) => (Array.isArray(valor) ? valor[0] : valor);

/** A whole number written in a route parameter; null for anything else. */
export function entero(valor: Parametro): number | null {
  const escrito = texto(valor)?.trim() ?? '';
  return /^-?\d{1,15}$/.test(escrito) ? Number(escrito) : null;
}

const enteroSinCero = (valor: Parametro) => entero(valor) || undefined;

/** The course topic that opened a test, and to which it leads back. */
export interface TemaDeCurso {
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
export function testPedido(parametros: Record<string, Parametro>): TestPedido {
  const testId = entero(parametros.testId);
  const categoria = entero(parametros.categoria);
  const curso = entero(parametros.curso);
  if (testId !== null) {
    return { clase: 'evaluacion', testId, origen: deCurso(curso, entero(parametros.tema), categoria) };
  }
  return {
    clase: 'practica',
    categoria,
    modo: texto(parametros.modo) || 'aleatorio',
    n: enteroSinCero(parametros.n),
    tema: enteroSinCero(parametros.tema),
    origen: deCurso(curso, entero(parametros.temaCurso), categoria),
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
