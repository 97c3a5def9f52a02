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
} from '../services/flashcards';
import { releerTrasTest } from './releerTrasTest';
import { conToken } from './studentToken';
import { type EntregaTest, finalizarTest, type ResultadoTest } from '../services/tests';

/** What is sent as it was stored needs to be no more than an object with its key. */
const conClave = <T>(clave: keyof T & string) =>
  v.custom<T>((valor) => v.is(v.object({ [clave]: v.string() }), valor));

const Pendiente = v.object({
  id: v.string(),
  /** What shares a lane goes out in order: the grades of one card. */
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

const deRepaso = (session_id: SessionId) => `repaso ${session_id}`;

/** The test or the review that something belongs to. */
function asuntoDe(trabajo: Trabajo) {
  if (trabajo.tipo === 'test') return trabajo.test.client_test_uuid;
  return deRepaso(trabajo.tipo === 'nota' ? trabajo.nota.session_id : trabajo.session_id);
}

/** An open screen, which hears what becomes of its work after it has stopped waiting for it. */
interface Oyente<Respuesta> {
  alLlegar(tipo: Trabajo['tipo'], respuesta: Respuesta | undefined): void;
  /** Whoever has this tells a refusal in place of the queue. */
  alRechazar?(): void;
}

const oyentes = new Map<string, Oyente<unknown>>();

function seguir(asunto: string, oyente: Oyente<unknown>) {
  oyentes.set(asunto, oyente);
  return () => void (oyentes.get(asunto) === oyente && oyentes.delete(asunto));
}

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
  send: ({ trabajo }, { checkOwner }) =>
    conToken(queryClient)((token) => {
      checkOwner();
      return enviar(trabajo, token);
    }),
  refusal({ trabajo }) {
    const alRechazar = oyentes.get(asuntoDe(trabajo))?.alRechazar;
    if (!alRechazar) return `La plataforma no ha aceptado ${nombrar(trabajo)}.`;
    // By then it has left the queue.
    void Promise.resolve().then(alRechazar);
    return null;
  },
  onSent(enviados) {
    for (const { entry, answer } of enviados) {
      const { trabajo } = entry;
      oyentes.get(asuntoDe(trabajo))?.alLlegar(trabajo.tipo, answer);
      if (trabajo.tipo === 'test') releerTrasTest(trabajo.deCurso);
      if (trabajo.tipo === 'cierre' && trabajo.tema) void invalidarAprende(queryClient);
    }
  },
});

/** Handed in again, something takes the place of itself in the queue. */
const entregar = (id: string, trabajo: Trabajo) => cola.submit({ id, lane: id, trabajo });

export const entregarTest = (test: EntregaTest, deCurso: boolean) =>
  entregar(test.client_test_uuid, { tipo: 'test', test, deCurso }) as Promise<Outcome<ResultadoTest>>;

/** Done as soon as it is saved: the next card does not wait for the line. */
export const entregarNota = (nota: GradeFlashcard) =>
  cola.add({
    id: nota.client_action_uuid,
    lane: `carta ${nota.pregunta_id}`,
    trabajo: { tipo: 'nota', nota },
  });

/** It stands behind the grades, so a pass reaches it when it has tried each of them. */
export const cerrarRepaso = (session_id: SessionId, tema?: number) =>
  entregar(`cierre ${session_id}`, { tipo: 'cierre', session_id, tema }) as Promise<
    Outcome<ResumenFlashcards>
  >;

/** Whether the platform still lacks something of a review. */
export const faltaDeRepaso = (session_id: SessionId) =>
  guardados.store.getState().pendientes.some(({ trabajo }) => asuntoDe(trabajo) === deRepaso(session_id));

/** Each of these two lasts until the returned function is called. */
export const seguirTest = (uuid: string, oyente: Oyente<ResultadoTest>) => seguir(uuid, oyente);
export const seguirRepaso = (session_id: SessionId, oyente: Oyente<ResumenFlashcards>) =>
  seguir(deRepaso(session_id), oyente);

export const { flush: enviarPendientes, useFlusher: useEnviarPendientes } = cola;
