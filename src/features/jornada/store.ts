import * as v from 'valibot';
import { create } from 'zustand';

import { persisted } from '@/shared/storage/persisted';
import { secureQueue } from '@/shared/storage/secureMmkv';

import { EventoJornada } from './services/jornada';

const EventoJornadaPendiente = v.object({
  evento: EventoJornada,
  ownerEmail: v.string(),
  retries: v.fallback(v.number(), 0),
  enqueuedAt: v.fallback(v.number(), 0),
});

export type EventoJornadaPendiente = v.InferOutput<typeof EventoJornadaPendiente>;

interface JornadaState {
  /** Oldest first, of any number of accounts: a clock event is a legal record and waits for its owner. */
  pendingEventos: EventoJornadaPendiente[];
  isSyncing: boolean;
  lastFlushAt: number | null;
  /** Whether `sujetoEmail` has to clock in and out, as the platform said last. */
  sujeto: boolean | null;
  sujetoEmail: string | null;

  setLastFlushAt(lastFlushAt: number): void;
  setSujeto(email: string, sujeto: boolean): void;
  pendingDe(email: string | null): EventoJornadaPendiente[];
}

export const useJornadaStore = create<JornadaState>((set, get) => ({
  pendingEventos: [],
  isSyncing: false,
  lastFlushAt: null,
  sujeto: null,
  sujetoEmail: null,

  setLastFlushAt: (lastFlushAt) => set({ lastFlushAt }),
  setSujeto: (sujetoEmail, sujeto) => set({ sujetoEmail, sujeto }),
  pendingDe: (email) => (email ? get().pendingEventos.filter(({ ownerEmail }) => ownerEmail === email) : []),
}));

export const jornadaGuardada = persisted(useJornadaStore, {
  name: 'jornada-oficina-store',
  storage: secureQueue,
  fields: { pendingEventos: v.array(EventoJornadaPendiente), lastFlushAt: v.nullable(v.number()) },
});
