import type { GenericSchema } from 'valibot';
import type { StoreApi } from 'zustand';

import { type Fields, isRecord, joinFields, readFields } from './readFields';
import type { StoredValues } from './values';

interface Options<State, Name extends keyof State, Kept = Pick<State, Name>> {
  name: string;
  storage: StoredValues;
  /**
   * The fields that outlive the app, each with the schema that reads it back. What a `v.array` or `v.record` holds and
   * cannot be read stays stored, for a version that can; any other field that cannot be read begins anew.
   */
  fields: { [Field in Name]: GenericSchema<unknown, NoInfer<State>[Field]> };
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
  /** Wipes the kept fields, in the store and on the device, whether they have been read yet or not. */
  clear(): Promise<void>;
  /** For a listener of the store: the change that it is being told of is the stored part coming in. */
  isRestoring(): boolean;
}

/** Lists and records gain what was added early; any other field that was changed early keeps its change. */
const mergeEarly = (stored: Fields, early: Fields, untouched: Fields) =>
  joinFields(
    stored,
    Object.fromEntries(Object.entries(early).filter(([field, value]) => value !== untouched[field])),
  );

/**
 * Keeps a part of a store on the device, under its name, as `{ state, version: 0 }`. Nothing is ever written over
 * something that has not been read: early changes wait, and are joined with what was stored. What fails once, as the key
 * stores of some phones do, is tried again.
 */
export function persisted<State extends object, Name extends keyof State>(
  store: StoreApi<State>,
  { name, storage, fields, merge, replaceUnreadable = false }: Options<State, Name>,
): Persisted {
  const keep = (state: State): Fields =>
    Object.fromEntries(Object.keys(fields).map((field) => [field, state[field as Name]]));
  const untouched = keep(store.getState());
  /** Null while the device holds something that must go. */
  let written: Fields | null = untouched;
  let unreadable: Fields = {};
  let clearings = 0;
  let isRestoring = false;
  let isRestored = false;
  let reading: Promise<void> | null = null;
  let writing: Promise<void> | null = null;

  const changed = () =>
    Object.entries(keep(store.getState())).some(([field, value]) => !written || value !== written[field]);

  function take(value: unknown) {
    // Cleared while it was being read.
    if (isRestored) return;
    const stored = isRecord(value) && isRecord(value.state) ? readFields(fields, value.state) : null;
    const join = (merge ?? mergeEarly) as typeof mergeEarly;
    const joined = stored && join(stored.fields, keep(store.getState()), untouched);
    isRestored = true;
    if (!stored) return;
    unreadable = stored.aside;
    written = { ...untouched, ...stored.fields };
    isRestoring = true;
    try {
      store.setState(joined as Partial<State>);
    } finally {
      isRestoring = false;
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

  const put = async (state: Fields) => storage.setItem(name, { state, version: 0 });

  async function write() {
    try {
      await restored().catch((error: unknown) => {
        if (!replaceUnreadable && !isRestored) throw error;
        isRestored = true;
      });
      while (changed()) {
        const state = keep(store.getState());
        const whole = joinFields(unreadable, state);
        const before = clearings;
        await put(whole).catch(() => put(whole));
        if (before === clearings) written = state;
      }
    } finally {
      writing = null;
    }
  }

  function saved() {
    if (changed()) writing ??= write();
    return writing ?? Promise.resolve();
  }

  function clear() {
    clearings += 1;
    isRestored = true;
    unreadable = {};
    written = null;
    store.setState(untouched as Partial<State>);
    return saved();
  }

  const report = (error: unknown) => console.warn(`${name}: ${(error as Error).message}`);
  store.subscribe(() => void saved().catch(report));
  const first = storage.getItem(name);
  if (first instanceof Promise) (reading = read(first)).catch(report);
  else take(first);

  return { restored, saved, clear, isRestoring: () => isRestoring };
}
