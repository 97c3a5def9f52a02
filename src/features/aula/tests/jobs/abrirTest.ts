/*
 * Chooses between evaluation and practice by the clase of the request, for loading, for error
 * texts and for handing in, so that callers need not know the two apart.
 */
import type { ConToken } from '@/features/aula/base';

import { fraseServidor } from '../rules/fraseServidor';
import type { TestPedido } from '../rules/parametros';
import type { Apertura, Envio } from './envio';
import { cargarEvaluacion, enviarEvaluacion } from './evaluacion';
import { cargarPractica, enviarPractica } from './practica';
import { TestImposible } from './TestImposible';

export const cargarTest = (pedido: TestPedido, conToken: ConToken) =>
  pedido.clase === 'evaluacion' ? cargarEvaluacion(pedido, conToken) : cargarPractica(pedido, conToken);

/**
 * A TestImposible already carries words for the student; other errors go through fraseServidor,
 * with a fallback phrase that suits the kind of test.
 */
export function textoSinTest(pedido: TestPedido, error: Error) {
  if (error instanceof TestImposible) return error.message;
  return pedido.clase === 'evaluacion'
    ? fraseServidor(error, ['mensaje', 'error'], 'No se pudo abrir el test.')
    : fraseServidor(error, ['error'], 'No se pudieron cargar las preguntas.');
}

export const crearEnvio = (pedido: TestPedido, apertura: Apertura, conToken: ConToken): Envio =>
  pedido.clase === 'evaluacion' ? enviarEvaluacion(pedido, conToken) : enviarPractica(pedido, apertura);
