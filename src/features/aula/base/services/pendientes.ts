import * as v from 'valibot';

import { fechaNumerica, isoDe } from '@/shared/format/calendario';
import { createQueue } from '@/shared/offline/createQueue';
import { queueStore } from '@/shared/offline/queueStore';
import type { Outcome } from '@/shared/offline/result';
import { queryClient } from '@/shared/query/queryClient';

import { invalidarAprende } from '../queries';
import {
  finishFlashcardSession,
  type GradeFlashcard,
  gradeFlashcard,
  type ResumenFlashcards,
  type SessionId,
} from './flashcards';
import { releerTrasTest } from './releerTrasTest';
import { conToken } from './studentToken';
import { type EntregaTest, finalizarTest, type ResultadoTest } from './tests';

/** What is sent as it was stored needs to be no more than an object with its key. */
const conClave = <T>(clave: keyof T & string) =>
  v.custom<T>((valor) => v.is(v.object({ [clave]: v.string() }), valor));

const Pendiente = v.object({
  id: v.string(),
  /** What shares a lane goes out in order: a review is closed after its last grade. */
  lane: v.string(),
  trabajo: v.variant('tipo', [
    v.object({
      tipo: v.literal('test'),
      test: conClave<EntregaTest>('client_test_uuid'),
      deCurso: v.boolean(),
    }),
    v.object({ tipo: v.literal('nota'), nota: conClave<GradeFlashcard>('client_action_uuid') }),
    v.object({
      tipo: v.literal('cierre'),
      session_id: v.nullable(v.union([v.number(), v.string()])),
      tema: v.optional(v.number()),
    }),
  ]),
});

type Trabajo = v.InferOutput<typeof Pendiente>['trabajo'];

const laneDeRepaso = (session_id: SessionId) => `repaso ${session_id}`;

const enviar = (trabajo: Trabajo, token: string): Promise<unknown> => {
  switch (trabajo.tipo) {
    case 'test':
      return finalizarTest(trabajo.test, token);
    case 'nota':
      return gradeFlashcard(trabajo.nota, token);
    case 'cierre':
      return finishFlashcardSession(trabajo.session_id, token, trabajo.tema);
  }
};

const nombrar = (trabajo: Trabajo) =>
  trabajo.tipo === 'test'
    ? `el test que terminaste el ${fechaNumerica(isoDe(new Date(trabajo.test.finalizado_at)))}`
    : 'una parte de tu repaso de flashcards';

const guardados = queueStore('aula-pendientes', 'pendientes', Pendiente);

/** What a student finished and the platform does not hold yet: neither a bad line nor the end of the app loses it. */
const cola = createQueue({
  ...guardados,
  id: ({ id }) => id,
  lane: ({ lane }) => lane,
  send: ({ trabajo }) => conToken(queryClient)((token) => enviar(trabajo, token)),
  refusal: ({ trabajo }) => `La plataforma no ha aceptado ${nombrar(trabajo)}.`,
  onSent(enviados) {
    for (const { trabajo } of enviados.map(({ entry }) => entry)) {
      if (trabajo.tipo === 'test') releerTrasTest(trabajo.deCurso);
      if (trabajo.tipo === 'cierre' && trabajo.tema) void invalidarAprende(queryClient);
    }
  },
});

/** Handed in again, something takes the place of itself in the queue. */
const entregar = (id: string, lane: string, trabajo: Trabajo) => cola.submit({ id, lane, trabajo });

export const entregarTest = (test: EntregaTest, deCurso: boolean) =>
  entregar(test.client_test_uuid, test.client_test_uuid, { tipo: 'test', test, deCurso }) as Promise<
    Outcome<ResultadoTest>
  >;

export const entregarNota = (nota: GradeFlashcard) =>
  entregar(nota.client_action_uuid, laneDeRepaso(nota.session_id), { tipo: 'nota', nota });

export const cerrarRepaso = (session_id: SessionId, tema?: number) =>
  entregar(`cierre ${session_id}`, laneDeRepaso(session_id), { tipo: 'cierre', session_id, tema }) as Promise<
    Outcome<ResumenFlashcards>
  >;

/** Whether the platform still lacks something of a review. */
export const faltaDeRepaso = (session_id: SessionId) =>
  guardados.store.getState().pendientes.some(({ lane }) => lane === laneDeRepaso(session_id));

export const { flush: enviarPendientes, useFlusher: useEnviarPendientes } = cola;
