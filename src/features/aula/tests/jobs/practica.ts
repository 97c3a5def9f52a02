/*
 * Draws the questions of a generated test and hands the whole attempt in at its end.
 * cargarPractica gives the Test from which the attempt starts; enviarPractica gives the Envio that
 * finishes it, with a body built by entregaDe. The uuid of the Apertura goes into that body and is
 * also the one followed for a result that arrives later, so both must come from the same Apertura.
 */
import {
  type ConToken,
  type EntregaTest,
  entregarTest,
  getPreguntasTest,
  type ResultadoTest,
  seguirTest,
} from '@/features/aula/base';
import { NO_SE_PUDO_GUARDAR } from '@/shared/offline/result';

import { acierta } from '../rules/correccion';
import { fraseServidor } from '../rules/fraseServidor';
import type { Intento, Paso, Test } from '../rules/intento';
import { leerPractica } from '../rules/leerTest';
import type { Practica } from '../rules/parametros';
import type { Apertura, Envio } from './envio';
import { TestImposible } from './TestImposible';

export async function cargarPractica(
  { categoria, modo, n, tema }: Practica,
  conToken: ConToken,
): Promise<Test> {
  const { preguntas } = await conToken((token) => getPreguntasTest(categoria!, modo, token, n, tema));
  // An empty draw would otherwise become a test of no questions and zero seconds.
  if (preguntas.length === 0) throw new TestImposible('No hay preguntas disponibles para este modo.');
  return leerPractica(preguntas);
}

/**
 * An unanswered question goes out as -1 and counts as wrong. The topic fields are added only for a
 * topic test opened from a course, and tema_id is then the question bank's topic, not the one in
 * origen.
 */
function entregaDe(
  { categoria, modo, tema, origen }: Practica,
  { uuid, inicio }: Apertura,
  { preguntas, respuestas }: Intento,
): EntregaTest {
  return {
    client_test_uuid: uuid,
    categoria_id: categoria!,
    modo,
    iniciado_at: inicio.toISOString(),
    finalizado_at: new Date().toISOString(),
    preguntas: preguntas.map((pregunta, i) => ({
      pregunta_id: pregunta.id,
      respuesta_seleccionada: respuestas[i] ?? -1,
      acierto: acierta(pregunta, respuestas[i] ?? null),
    })),
    ...(origen && modo === 'tematico' && tema !== undefined && { modo_test: 'practica', tema_id: tema }),
  };
}

/**
 * With a null correction, avanzar keeps the questions and answers of the attempt.
 */
const terminado = ({ score, total, aprobado, ya_registrado }: ResultadoTest): Paso => ({
  tipo: 'terminado',
  resultado: { aciertos: score, total, superado: aprobado, yaRegistrado: ya_registrado },
  correccion: null,
});

/** A generated test lives on the phone and is handed in whole. */
export function enviarPractica(practica: Practica, apertura: Apertura): Envio {
  // Built at the first finish and kept, so a repeated finish also carries the first finalizado_at.
  let entrega: EntregaTest | null = null;
  return {
    seguir: (dar) =>
      seguirTest(apertura.uuid, { alLlegar: (_, resultado) => resultado && dar(terminado(resultado)) }),
    async finalizar(intento) {
      // What is sent again is the very same: the platform may hold it already.
      entrega ??= entregaDe(practica, apertura, intento);
      const resultado = await entregarTest(entrega, practica.origen !== null);
      if (resultado.type === 'sent' && resultado.answer) return terminado(resultado.answer);
      if (resultado.type === 'unsaved') return { tipo: 'fallo', texto: NO_SE_PUDO_GUARDAR, enEspera: false };
      // Reached by a delivery sent without an answer too; its null error yields the default
      // sentence.
      const error = resultado.type === 'sent' ? null : resultado.error;
      return {
        tipo: 'fallo',
        texto: fraseServidor(error, ['error'], 'No se pudo finalizar el test.'),
        enEspera: resultado.type === 'waiting',
      };
    },
  };
}
