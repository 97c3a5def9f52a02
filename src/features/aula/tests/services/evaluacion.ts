import {
  type ConToken,
  finalizarPublicTest,
  getPublicTest,
  releerTrasTest,
  responderPublicTest,
} from '@/features/aula/base';

import { fraseServidor } from '../rules/fraseServidor';
import type { Test } from '../rules/intento';
import { leerCorreccion, leerEvaluacion } from '../rules/leerTest';
import type { Evaluacion } from '../rules/parametros';
import type { Envio } from './envio';
import { crearGuardado } from './guardado';
import { TestImposible } from './TestImposible';

const guardados = new Map<number, ReturnType<typeof crearGuardado>>();

/** Outlives the player: an answer that could not be saved before the student left goes out when they come back. */
function guardadoDe(testId: number, conToken: ConToken) {
  const guardado =
    guardados.get(testId) ??
    crearGuardado((orden, opcion) => conToken((token) => responderPublicTest(token, testId, orden, opcion)));
  guardados.set(testId, guardado);
  return guardado;
}

export async function cargarEvaluacion({ testId }: Evaluacion, conToken: ConToken): Promise<Test> {
  await guardadoDe(testId, conToken).completar();
  const test = await conToken((token) => getPublicTest(token, testId));
  if (test.estado && test.estado !== 'en_curso') throw new TestImposible('Este test ya está terminado.');
  if (test.preguntas.length === 0) throw new TestImposible('Este test no tiene preguntas.');
  return leerEvaluacion(test, Date.now());
}

/** An evaluation lives on the platform, which gets each answer as it is chosen. */
export function enviarEvaluacion({ testId }: Evaluacion, conToken: ConToken): Envio {
  const guardado = guardadoDe(testId, conToken);
  return {
    responder: guardado.responder,
    async finalizar({ preguntas, segundos }) {
      const sinGuardar = await guardado.completar();
      // Out of time there is no way back to the questions.
      if (sinGuardar > 0 && segundos > 0) return { tipo: 'sinGuardar', cuantas: sinGuardar };
      try {
        const correccion = await conToken((token) => finalizarPublicTest(token, testId));
        guardados.delete(testId);
        releerTrasTest(true);
        return { tipo: 'terminado', ...leerCorreccion(correccion, preguntas.length) };
      } catch (error) {
        const texto = fraseServidor(error, ['mensaje', 'error'], 'No se pudo finalizar el test.');
        return { tipo: 'fallo', texto };
      }
    },
    // The test goes on later.
    abandonar: () => void guardado.completar(),
  };
}
