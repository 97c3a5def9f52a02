import { create } from 'zustand';

import { fechaNumerica, isoDe } from '@/shared/format/calendario';
import { createQueue } from '@/shared/offline/createQueue';
import type { Queued } from '@/shared/offline/queueConfig';
import type { Result } from '@/shared/offline/result';
import { queryClient } from '@/shared/query/queryClient';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { persisted } from '@/shared/storage/persisted';
import { secureQueue } from '@/shared/storage/secureMmkv';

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

type Trabajo =
  | { tipo: 'test'; test: EntregaTest; deCurso: boolean }
  | { tipo: 'nota'; nota: GradeFlashcard }
  | { tipo: 'cierre'; session_id: SessionId; tema?: number };

interface Pendiente extends Queued {
  id: string;
  /** What shares a lane goes out in order: a review is closed after its last grade. */
  lane: string;
  trabajo: Trabajo;
}

interface Pendientes {
  pendientes: Pendiente[];
  isSyncing: boolean;
}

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

const store = create<Pendientes>(() => ({ pendientes: [], isSyncing: false }));

/** What a student finished and the platform does not hold yet: neither a bad line nor the end of the app loses it. */
const cola = createQueue<Pendientes, Pendiente, unknown>({
  store,
  stored: persisted(store, {
    name: 'aula-pendientes',
    storage: secureQueue,
    keep: ({ pendientes }) => ({ pendientes }),
  }),
  read: ({ pendientes }) => pendientes,
  write: (pendientes) => ({ pendientes }),
  id: ({ id }) => id,
  lane: ({ lane }) => lane,
  send: ({ trabajo }) => conToken(queryClient)((token) => enviar(trabajo, token)),
  refusal: ({ trabajo }) => `La plataforma no ha aceptado ${nombrar(trabajo)}.`,
  onSent(enviados) {
    for (const { trabajo } of enviados) {
      if (trabajo.tipo === 'test') releerTrasTest(trabajo.deCurso);
      if (trabajo.tipo === 'cierre' && trabajo.tema) void invalidarAprende(queryClient);
    }
  },
});

/** Handed in again, something takes the place of itself in the queue. */
function entregar(id: string, lane: string, trabajo: Trabajo) {
  store.setState(({ pendientes }) => ({ pendientes: pendientes.filter((uno) => uno.id !== id) }));
  // Somebody may be enrolled twice: each enrolment has its own.
  const identidadId = useAuthStore.getState().identidadActiva?.id;
  return cola.submit({ id, lane, trabajo, identidadId });
}

export const entregarTest = (test: EntregaTest, deCurso: boolean) =>
  entregar(test.client_test_uuid, test.client_test_uuid, { tipo: 'test', test, deCurso }) as Promise<
    Result<ResultadoTest>
  >;

export const entregarNota = (nota: GradeFlashcard) =>
  entregar(nota.client_action_uuid, laneDeRepaso(nota.session_id), { tipo: 'nota', nota });

export const cerrarRepaso = (session_id: SessionId, tema?: number) =>
  entregar(`cierre ${session_id}`, laneDeRepaso(session_id), { tipo: 'cierre', session_id, tema }) as Promise<
    Result<ResumenFlashcards>
  >;

/** Whether the platform still lacks something of a review. */
export const faltaDeRepaso = (session_id: SessionId) =>
  store.getState().pendientes.some(({ lane }) => lane === laneDeRepaso(session_id));

export const { flush: enviarPendientes, useFlusher: useEnviarPendientes } = cola;
