import { create } from 'zustand';

import { conToken, type EntregaTest, finalizarTest, type ResultadoTest } from '@/features/aula';
import { fechaNumerica, isoDe } from '@/shared/format/calendario';
import { createQueue } from '@/shared/offline/createQueue';
import type { Queued } from '@/shared/offline/queueConfig';
import { queryClient } from '@/shared/query/queryClient';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { persisted } from '@/shared/storage/persisted';
import { secureQueue } from '@/shared/storage/secureMmkv';

import { releerTrasTest } from './releerTrasTest';

interface Entrega extends Queued {
  test: EntregaTest;
  /** The identity that made it: somebody may be enrolled twice. */
  identidad: number | null;
  deCurso: boolean;
}

interface Entregas {
  entregas: Entrega[];
  isSyncing: boolean;
}

const identidadActiva = () => useAuthStore.getState().identidadActiva?.id ?? null;

const store = create<Entregas>(() => ({ entregas: [], isSyncing: false }));

/** Finished tests on their way to the platform: neither a lack of coverage nor the end of the app loses one. */
const cola = createQueue<Entregas, Entrega, ResultadoTest>({
  store,
  stored: persisted(store, {
    name: 'aula-entregas',
    storage: secureQueue,
    keep: ({ entregas }) => ({ entregas }),
  }),
  read: ({ entregas }) => entregas,
  write: (entregas) => ({ entregas }),
  id: ({ test }) => test.client_test_uuid,
  mine: ({ identidad }) => identidad === identidadActiva(),
  send: ({ test }) => conToken(queryClient)((token) => finalizarTest(test, token)),
  refusal: ({ test }) =>
    `La plataforma no ha aceptado el test que terminaste el ${fechaNumerica(isoDe(new Date(test.finalizado_at)))}.`,
  onSent: (enviadas) => releerTrasTest(enviadas.some(({ deCurso }) => deCurso)),
});

/** Sends the tests that an earlier visit left behind. */
export const useEnviarEntregas = cola.useFlusher;

/** Hands a test in. Handed in again, it takes the place of the one that waits. */
export function entregar(test: EntregaTest, deCurso: boolean) {
  store.setState(({ entregas }) => ({
    entregas: entregas.filter((una) => una.test.client_test_uuid !== test.client_test_uuid),
  }));
  return cola.submit({ test, deCurso, identidad: identidadActiva() });
}
