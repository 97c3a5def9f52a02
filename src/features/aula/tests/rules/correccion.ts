import type { Pregunta, Resultado } from './intento';

/** Whether an answer is right. A question without an answer is not. */
export const acierta = ({ opciones }: Pregunta, respuesta: number | null) =>
  respuesta !== null && opciones[respuesta]?.esCorrecta === true;

export type Marca = 'correcta' | 'fallada' | null;

/** How an option is marked once its question is corrected. */
export function marcaDe({ opciones }: Pregunta, respuesta: number | null, opcion: number): Marca {
  if (opcion === opciones.findIndex((una) => una.esCorrecta)) return 'correcta';
  return opcion === respuesta ? 'fallada' : null;
}

export const porcentaje = ({ aciertos, total }: Resultado) =>
  total > 0 ? Math.round((aciertos / total) * 100) : 0;
