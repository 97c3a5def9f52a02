export interface Opcion {
  texto: string;
  esCorrecta: boolean;
}

export interface Pregunta {
  id: number;
  /** Its place in the test, under which the platform keeps the answer of an evaluation. */
  orden: number;
  enunciado: string;
  imagen: string | null;
  opciones: Opcion[];
  explicacion: string | null;
}

/** The chosen option of each question, in the order of the questions; null where none was chosen. */
export type Respuestas = readonly (number | null)[];

/** A test as it begins, or goes on after a pause. */
export interface Test {
  preguntas: Pregunta[];
  respuestas: Respuestas;
  segundos: number;
}

/** What the server made of an attempt. */
export interface Resultado {
  aciertos: number;
  total: number;
  superado: boolean;
  yaRegistrado: boolean;
}

export interface Intento {
  fase: 'playing' | 'finishing' | 'result' | 'error';
  preguntas: Pregunta[];
  respuestas: Respuestas;
  /** Index of the question on screen. */
  actual: number;
  /** Indexes of the questions whose correction was asked for. */
  corregidas: readonly number[];
  segundos: number;
  /** Why the last "Finalizar" led back to the questions. */
  aviso: string | null;
  error: string | null;
  /** The whole attempt is kept on the device and goes out by itself when that becomes possible. */
  enEspera: boolean;
  /** Finishing again cannot help. */
  definitivo: boolean;
  resultado: Resultado | null;
}

export type Paso =
  | { tipo: 'responder'; opcion: number }
  | { tipo: 'ir'; a: number }
  | { tipo: 'corregir' }
  | { tipo: 'segundo' }
  | { tipo: 'finalizar' }
  | { tipo: 'sinGuardar'; cuantas: number }
  | { tipo: 'fallo'; texto: string; enEspera?: boolean; definitivo?: boolean }
  | { tipo: 'terminado'; resultado: Resultado; correccion: Pick<Test, 'preguntas' | 'respuestas'> | null };

export const empezar = ({ preguntas, respuestas, segundos }: Test): Intento => ({
  fase: 'playing',
  preguntas,
  respuestas,
  actual: 0,
  corregidas: [],
  segundos,
  aviso: null,
  error: null,
  enEspera: false,
  definitivo: false,
  resultado: null,
});

/** The attempt after one step. The questions take steps only while the student plays; a finish may be repeated. */
export function avanzar(intento: Intento, paso: Paso): Intento {
  if (intento.fase === 'result') return intento;
  switch (paso.tipo) {
    case 'finalizar':
      if (intento.fase !== 'playing' && intento.fase !== 'error') return intento;
      return { ...intento, fase: 'finishing', aviso: null, error: null };
    case 'sinGuardar':
      return { ...intento, fase: 'playing', aviso: avisoSinGuardar(paso.cuantas) };
    case 'fallo':
      return {
        ...intento,
        fase: 'error',
        error: paso.texto,
        enEspera: paso.enEspera === true,
        definitivo: paso.definitivo === true,
      };
    case 'terminado':
      return { ...intento, ...paso.correccion, fase: 'result', error: null, resultado: paso.resultado };
  }
  if (intento.fase !== 'playing') return intento;
  switch (paso.tipo) {
    case 'responder':
      return {
        ...intento,
        respuestas: intento.respuestas.map((una, i) => (i === intento.actual ? paso.opcion : una)),
        aviso: null,
      };
    case 'ir':
      return paso.a in intento.preguntas ? { ...intento, actual: paso.a } : intento;
    case 'corregir':
      return { ...intento, corregidas: [...intento.corregidas, intento.actual] };
    case 'segundo':
      return { ...intento, segundos: Math.max(0, intento.segundos - 1) };
  }
}

export const respondidas = (respuestas: Respuestas) => respuestas.filter((una) => una !== null).length;

const avisoSinGuardar = (cuantas: number) =>
  `No se ${cuantas === 1 ? 'pudo guardar 1 respuesta' : `pudieron guardar ${cuantas} respuestas`}. Comprueba la conexión y vuelve a pulsar Finalizar.`;
