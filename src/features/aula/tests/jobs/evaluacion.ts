import {
  type ConToken,
  finalizarPublicTest,
  getPublicTest,
  releerTrasTest,
  responderPublicTest,
  type TestPublico,
} from '@/features/aula/base';
import { mayStillPass } from '@/shared/offline/result';

import { fraseServidor } from '../rules/fraseServidor';
import type { Paso, Test } from '../rules/intento';
import { leerCorreccion, leerEvaluacion } from '../rules/leerTest';
import type { Evaluacion } from '../rules/parametros';
import type { Envio } from './envio';
import { crearGuardado } from './guardado';
import { TestImposible } from './TestImposible';

const YA_TERMINADO = 'Este test ya está terminado.';

const terminado = ({ estado }: TestPublico) => Boolean(estado) && estado !== 'en_curso';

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
  const guardado = guardadoDe(testId, conToken);
  // Taken first: what is saved while the test is on its way may be missing in it.
  const retenidas = guardado.retenidas();
  const test = await conToken((token) => getPublicTest(token, testId));
  if (terminado(test)) throw new TestImposible(YA_TERMINADO);
  if (test.preguntas.length === 0) throw new TestImposible('Este test no tiene preguntas.');
  // The test's clock runs: the student does not wait for these.
  void guardado.completar();
  const preguntas = test.preguntas.map((una) => ({
    ...una,
    respuesta_idx: retenidas.get(una.orden) ?? una.respuesta_idx,
  }));
  return leerEvaluacion({ ...test, preguntas }, Date.now());
}

/** An evaluation lives on the platform, which gets each answer as it is chosen. */
export function enviarEvaluacion({ testId }: Evaluacion, conToken: ConToken): Envio {
  const guardado = guardadoDe(testId, conToken);

  function cerrar() {
    guardados.delete(testId);
    releerTrasTest(true);
  }

  /** A finish is refused when one before it arrived and only its answer was lost. */
  async function trasFallo(error: unknown): Promise<Paso> {
    const test = mayStillPass(error)
      ? null
      : await conToken((token) => getPublicTest(token, testId)).catch(() => null);
    if (!test || !terminado(test))
      return {
        tipo: 'fallo',
        texto: fraseServidor(error, ['mensaje', 'error'], 'No se pudo finalizar el test.'),
      };
    cerrar();
    return { tipo: 'fallo', texto: YA_TERMINADO, definitivo: true };
  }

  return {
    responder: guardado.responder,
    async finalizar({ preguntas, segundos }) {
      await guardado.completar();
      // Out of time there is no way back to the questions.
      const sinGuardar = segundos > 0 ? guardado.avisar() : 0;
      if (sinGuardar > 0) return { tipo: 'sinGuardar', cuantas: sinGuardar };
      try {
        const correccion = await conToken((token) => finalizarPublicTest(token, testId));
        cerrar();
        return { tipo: 'terminado', ...leerCorreccion(correccion, preguntas.length) };
      } catch (error) {
        return trasFallo(error);
      }
    },
    // The test goes on later.
    abandonar: () => void guardado.completar(),
  };
}
