import * as v from 'valibot';
import { create } from 'zustand';

import * as read from '@/shared/api/read';
import type { Queued } from '@/shared/offline/queueConfig';
import { persisted } from '@/shared/storage/persisted';
import { secureQueue } from '@/shared/storage/secureMmkv';

import type { Apunte } from './rules/marcas';
import { Metodo, Tipo } from './services/esquemas';
import type { EventoFichaje } from './types';

export interface EventoFichajePendiente extends Queued {
  evento: EventoFichaje;
  nombreAlumno: string;
  enqueuedAt: number;
}

interface EstadoCola {
  pendingEventos: EventoFichajePendiente[];
  lastFlushAt: number | null;
  isSyncing: boolean;
  /** What the platform has taken since the app started, which a day that was loaded before does not hold. */
  enviados: (Apunte & { enviadoEn: number })[];
}

const Pendiente = v.object({
  // Loose: an event is sent as it was made.
  evento: v.looseObject({
    clientUuid: v.string(),
    inscripcionId: v.number(),
    cursoId: v.number(),
    fecha: v.string(),
    tipo: Tipo,
    hora: v.string(),
    metodo: Metodo,
  }),
  nombreAlumno: read.textOr(''),
  enqueuedAt: read.numberOr(0),
});

export function createFichajeStore(name: string) {
  const store = create<EstadoCola>(() => ({
    pendingEventos: [],
    lastFlushAt: null,
    isSyncing: false,
    enviados: [],
  }));
  const fields = { pendingEventos: v.array(Pendiente), lastFlushAt: read.numberOrNull };
  return { store, stored: persisted(store, { name, storage: secureQueue, fields }) };
}
