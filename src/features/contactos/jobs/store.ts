import * as v from 'valibot';
import { create } from 'zustand';

import * as read from '@/shared/api/read';
import { persisted } from '@/shared/storage/persisted';
import { secureQueue } from '@/shared/storage/secureMmkv';

import type { ContactoPendiente } from '../rules/pendiente';
import type { ContactoNuevo } from '../services/contactos';

const Pendiente = v.looseObject({
  localId: v.string(),
  type: v.literal('CREATE_CONTACTO'),
  payload: v.custom<ContactoNuevo>((payload) => v.is(v.object({ nombre_completo: v.string() }), payload)),
  timestamp: v.number(),
  syncStatus: v.picklist(['pending', 'syncing', 'synced', 'error']),
  retries: read.numberOr(0),
});

interface ContactosState {
  /** Oldest first. */
  pendingContacts: ContactoPendiente[];
  isSyncing: boolean;
  /** When the platform last answered a pass. */
  lastSyncTimestamp: number | null;
}

/** Contacts that were made without coverage. */
export const useContactosStore = create<ContactosState>(() => ({
  pendingContacts: [],
  isSyncing: false,
  lastSyncTimestamp: null,
}));

/** What was on its way when the app ended is sent again; what had arrived needs no row any more. */
const trasArrancar = (entrada: ContactoPendiente): ContactoPendiente[] => {
  if (entrada.syncStatus === 'synced') return [];
  return [entrada.syncStatus === 'syncing' ? { ...entrada, syncStatus: 'pending' } : entrada];
};

export const guardados = persisted(useContactosStore, {
  name: 'contactos-offline-storage',
  storage: secureQueue,
  fields: { pendingContacts: v.array(Pendiente), lastSyncTimestamp: read.numberOrNull },
  merge: ({ pendingContacts = [], lastSyncTimestamp = null }, early) => ({
    pendingContacts: [...pendingContacts.flatMap(trasArrancar), ...early.pendingContacts],
    lastSyncTimestamp: early.lastSyncTimestamp ?? lastSyncTimestamp,
  }),
});

/** Changes the entry with this id as it is now; null takes it out. */
export function cambiarPendiente(
  localId: string,
  cambio: (entrada: ContactoPendiente) => ContactoPendiente | null,
) {
  useContactosStore.setState(({ pendingContacts }) => ({
    pendingContacts: pendingContacts.flatMap((una) => (una.localId === localId ? (cambio(una) ?? []) : una)),
  }));
}
