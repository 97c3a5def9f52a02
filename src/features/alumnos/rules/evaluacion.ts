import type { EvaluacionFicha, ValorItemFicha } from '../services/ficha';

/** After 5 comes 1: no tap takes a skill back to "not evaluated". */
export const siguienteNivel = (valor: number) => (valor >= 1 && valor < 5 ? Math.trunc(valor) + 1 : 1);

/** A skill as it stands after a grading. */
export const conEvaluacion = (
  antes: ValorItemFicha,
  { valor, comentario_privado = antes.comentario_privado }: EvaluacionFicha,
): ValorItemFicha => ({ valor, comentario_privado });
