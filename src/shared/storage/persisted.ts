import type { StoreApi } from 'zustand';

import type { StoredValues } from './values';

interface Options<State, Kept> {
  name: string;
  storage: StoredValues;
  /** The fields that outlive the app. */
  keep: (state: State) => Kept;
  /** Joins what was stored with what was changed before it had been read; `untouched` is how the store began. */
  merge?: (stored: Partial<Kept>, early: Kept, untouched: Kept) => Partial<Kept>;
  /** A change made while the stored part cannot be read replaces it. Without this it waits until reading works. */
  replaceUnreadable?: boolean;
}

export interface Persisted {
  /** Settles once the store holds what was stored, and fails when it cannot be read. Every later call tries again. */
  restored(): Promise<void>;
  /** Settles once all changes made so far are on the device. */
  saved(): Promise<void>;
}

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Lists and records gain what was added early; any other field that was changed early keeps its change. */
function mergeEarly(stored: Fields, early: Fields, untouched: Fields): Fields {
  const merged = { ...stored };
  for (const [field, value] of Object.entries(early)) {
    if (value === untouched[field]) continue;
    const before = stored[field];
    if (Array.isArray(value) && Array.isArray(before)) merged[field] = [...before, ...value];
    else if (isRecord(value) && isRecord(before)) merged[field] = { ...before, ...value };
    else merged[field] = value;
  }
  return merged;
}

/**
 * Keeps a part of a store on the device, under its name, as `{ state, version: 0 }`. Nothing is ever written over
 * something that has not been read: early changes wait, and are joined with what was stored. What fails once, as the key
 * stores of some phones do, is tried again.
 */
export function persisted<State extends object, Kept extends object>(
  store: StoreApi<State>,
  { name, storage, keep, merge, replaceUnreadable = false }: Options<State, Kept>,
): Persisted {
  const untouched = keep(store.getState());
  let written = untouched;
  let isRestored = false;
  let reading: Promise<void> | null = null;
  let writing: Promise<void> | null = null;

  const changed = () => {
    const now = keep(store.getState()) as Fields;
    return Object.entries(now).some(([field, value]) => value !== (written as Fields)[field]);
  };

  function take(value: unknown) {
    const stored = isRecord(value) && isRecord(value.state) ? (value.state as Partial<Kept>) : null;
    const join = merge ?? (mergeEarly as NonNullable<typeof merge>);
    const joined = stored && join(stored, keep(store.getState()), untouched);
    isRestored = true;
    if (joined) {
      written = { ...untouched, ...stored };
      store.setState(joined as unknown as Partial<State>);
    }
  }

  async function read(first = storage.getItem(name)) {
    try {
      take(await first);
    } catch {
      take(await storage.getItem(name));
    } finally {
      reading = null;
    }
  }

  function restored() {
    if (isRestored) return Promise.resolve();
    reading ??= read();
    return reading;
  }

  const put = async (state: Kept) => storage.setItem(name, { state, version: 0 });

  async function write() {
    try {
      await restored().catch((error: unknown) => {
        if (!replaceUnreadable) throw error;
        isRestored = true;
      });
      while (changed()) {
        const state = keep(store.getState());
        await put(state).catch(() => put(state));
        written = state;
      }
    } finally {
      writing = null;
    }
  }

  function saved() {
    if (changed()) writing ??= write();
    return writing ?? Promise.resolve();
  }

  const report = (error: unknown) => console.warn(`${name}: ${(error as Error).message}`);
  store.subscribe(() => void saved().catch(report));
  const first = storage.getItem(name);
  if (first instanceof Promise) (reading = read(first)).catch(report);
  else take(first);

  return { restored, saved };
}
