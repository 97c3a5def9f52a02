import { statusDe } from '@/shared/api/statusDe';
import { createQueue } from '@/shared/offline/createQueue';
import { claseKeys } from '@/shared/query/claseKeys';
import { queryClient } from '@/shared/query/queryClient';

import { recorridoGuardado, useRecorridoStore } from '../store';
import type { Tramo } from '../types';
import { postTramo } from '../services/recorrido';

const MAX_FALLOS = 20;

const rechazar = (tramo: Tramo) => (tramo.puntos.length > 0 ? { ...tramo, rechazado: true } : null);

/** The segments of each class go out in order. One that is refused stays aside for `useRecorridoSync` to tell. */
export const {
  flush: flushTramos,
  remove: removeTramo,
  useFlusher,
} = createQueue({
  store: useRecorridoStore,
  stored: recorridoGuardado,
  read: (state) => state.tramos,
  write: (tramos) => ({ tramos }),
  id: (tramo) => tramo.localId,
  lane: (tramo) => String(tramo.claseId),
  mine: (tramo) => !tramo.rechazado,
  send: postTramo,
  // The platform has that segment already: its first answer was lost.
  judge: (error) => (statusDe(error) === 409 ? { type: 'sent' } : undefined),
  settle(tramo, { type }) {
    if (type === 'sent') return null;
    if (type === 'waiting') return tramo;
    const retries = tramo.retries + 1;
    return type === 'failed' && retries < MAX_FALLOS ? { ...tramo, retries } : rechazar(tramo);
  },
  discardForeign: () => {},
  onSent(sent) {
    for (const { entry } of sent)
      if (entry.cerrar) void queryClient.invalidateQueries({ queryKey: claseKeys.clase(entry.claseId) });
  },
});
