import * as v from 'valibot';
import { create } from 'zustand';

import { persisted } from '@/shared/storage/persisted';
import { secureQueue } from '@/shared/storage/secureMmkv';

import type { Queued } from './queueConfig';

/**
 * The store of a queue that holds nothing else: a list in `field`, kept encrypted under `name`, and `isSyncing`.
 * `schema` reads a stored entry; it need not name the fields of `Queued`.
 *
 *   createQueue({ ...queueStore('aula-pendientes', 'pendientes', Pendiente), id, send, refusal })
 */
export function queueStore<Field extends string, Stored extends object>(
  name: string,
  field: Field,
  schema: v.GenericSchema<unknown, Stored>,
) {
  type Entry = Stored & Queued;
  type State = Record<Field, Entry[]> & { isSyncing: boolean };
  const write = (entries: Entry[]) => ({ [field]: entries }) as Partial<State>;
  const store = create<State>(() => ({ ...write([]), isSyncing: false }) as State);
  const fields = { [field]: v.array(schema) } as never;
  return {
    store,
    stored: persisted<State, Field>(store, { name, storage: secureQueue, fields }),
    read: (state: State): Entry[] => state[field],
    write,
  };
}
