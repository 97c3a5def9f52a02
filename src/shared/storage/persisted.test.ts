/*
 * Runs `persisted` on a small store over a disk held in memory, whose reads and writes fail on
 * demand. `Queue` has a list, a record and a plain field, because each is joined differently.
 * `persisted` begins to read inside `open`, so a change made before the first await counts as
 * early.
 */
import * as v from 'valibot';
import { createStore } from 'zustand';

import { persisted } from './persisted';

interface Queue {
  entries: string[];
  by: Record<string, number>;
  note: string;
}

/** A store over a storage that fails as often as told before it answers. */
function open({
  stored,
  failures = 0,
  replaceUnreadable,
}: {
  stored?: object;
  /**
   * Each attempt to restore reads twice, so 2 spoils one attempt and 4 spoils two.
   */
  failures?: number;
  replaceUnreadable?: boolean;
}) {
  const disk = {
    text: stored && JSON.stringify({ state: stored, version: 0 }),
    failures,
    writes: 0,
    full: false,
  };
  const store = createStore<Queue>(() => ({ entries: [], by: {}, note: '' }));
  const kept = persisted(store, {
    name: 'queue',
    fields: { entries: v.array(v.string()), by: v.record(v.string(), v.number()), note: v.string() },
    replaceUnreadable,
    storage: {
      getItem: async () => {
        if (disk.failures-- > 0) throw new Error('locked');
        return disk.text ? JSON.parse(disk.text) : null;
      },
      setItem: async (_key, value) => {
        disk.writes += 1;
        // Fails a single write and then clears itself, so the second try in `write` gets through.
        if (disk.full) {
          disk.full = false;
          throw new Error('full');
        }
        disk.text = JSON.stringify(value);
      },
    },
  });
  return { disk, store, kept, onDisk: () => disk.text && JSON.parse(disk.text).state };
}

const OLD: Queue = { entries: ['a'], by: { a: 1 }, note: 'old' };

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation(() => {}));

it('joins what was added before the stored part had been read', async () => {
  const { store, kept, onDisk } = open({ stored: OLD });
  // `note` is left as the store began, so it does not count as an early change and the stored
  // 'old' wins.
  store.setState({ entries: ['b'], by: { b: 2 } });
  await kept.saved();
  expect(onDisk()).toEqual({ entries: ['a', 'b'], by: { a: 1, b: 2 }, note: 'old' });
  expect(store.getState()).toEqual(onDisk());
});

it('repeats a failed read, and writes nothing until one has worked', async () => {
  const { disk, store, kept, onDisk } = open({ stored: OLD, failures: 4 });
  await expect(kept.restored()).rejects.toThrow('locked');
  // The first two failures went to the read begun in `open`. This change starts another attempt,
  // which uses up the last two, so the change after it finds a readable disk.
  store.setState({ entries: ['b'] });
  await expect(kept.saved()).rejects.toThrow('locked');
  expect([onDisk(), disk.writes]).toEqual([OLD, 0]);

  store.setState({ entries: ['b', 'c'] });
  await kept.saved();
  expect(onDisk()).toEqual({ ...OLD, entries: ['a', 'b', 'c'] });
});

it('replaces what cannot be read where a store asks for it, and only by a change', async () => {
  const { disk, store, kept, onDisk } = open({ stored: OLD, failures: 99, replaceUnreadable: true });
  await expect(kept.restored()).rejects.toThrow('locked');
  expect(disk.writes).toBe(0);
  store.setState({ note: 'new' });
  await kept.saved();
  expect(onDisk()).toEqual({ entries: [], by: {}, note: 'new' });
});

it('repeats a failed write', async () => {
  const { disk, store, kept, onDisk } = open({ stored: OLD });
  disk.full = true;
  store.setState({ note: 'new' });
  await kept.saved();
  expect(onDisk().note).toBe('new');
});

it('keeps a change made while another is being written', async () => {
  const { disk, store, kept, onDisk } = open({ stored: OLD });
  await kept.restored();
  expect(disk.writes).toBe(0);
  store.setState({ note: '1' });
  // `write` yields before it looks at the store, and goes round until nothing differs, so `first`
  // also covers '2'.
  const first = kept.saved();
  store.setState({ note: '2' });
  await first;
  store.setState({ note: '3' });
  await kept.saved();
  expect(onDisk().note).toBe('3');
});

it.each([
  ['is being read', 0],
  ['cannot be read', 2],
])('wipes a store that %s, and keeps what is entered afterwards', async (_how, failures) => {
  const { store, kept, onDisk } = open({ stored: { ...OLD, entries: ['a', 7] }, failures });
  // The read from `open` is still under way here. Clearing marks the store as restored, so a late
  // answer is ignored, and the wipe is written although the state equals the untouched one.
  await kept.clear();
  expect(onDisk()).toEqual({ entries: [], by: {}, note: '' });
  store.setState({ entries: ['b'] });
  await Promise.all([kept.restored(), kept.saved()]);
  expect([store.getState(), onDisk()]).toEqual(Array(2).fill({ entries: ['b'], by: {}, note: '' }));
});

it('takes only what it can read, and leaves the other elements stored', async () => {
  const { store, kept, onDisk } = open({ stored: { entries: ['a', 7], by: { a: 1, b: 'x' }, note: null } });
  await kept.restored();
  expect(store.getState()).toEqual({ entries: ['a'], by: { a: 1 }, note: '' });
  store.setState({ entries: ['c'], by: {} });
  await kept.saved();
  // 'a' is gone because the store dropped it, while 7 and `b` were set aside on reading and are
  // put back ahead of what the store holds.
  expect(onDisk()).toEqual({ entries: [7, 'c'], by: { b: 'x' }, note: '' });
});
