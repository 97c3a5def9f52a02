import { create } from 'zustand';

import { ownership } from './ownership';
import type { Attempt, Queued, QueueConfig } from './queueConfig';
import type { Result } from './result';

export type Asker<Answer> = (result: Result<Answer>) => void;

/** What takes the place of `send` or `sendAll` for an entry's first try: a request of its own for the screen that waits. */
export type Direct<Answer> = (attempt: Attempt) => Promise<Answer | undefined>;

/** What the passes of one queue and those who hand in its entries have in common. */
export function queueParts<State extends { isSyncing: boolean }, Entry extends Queued, Answer>(
  config: QueueConfig<State, Entry, Answer>,
) {
  const { store, id, lane = id } = config;
  const owner = ownership(config.owner ?? 'identity');
  const entries = () => config.read(store.getState());
  const setEntries = (next: Entry[]) => store.setState(config.write(next));
  /** Ids of entries that were refused, while the user is being told. */
  const refused = new Set<string>();
  const toSend = (entry: Entry) =>
    owner.atWork(entry) && !refused.has(id(entry)) && (config.mine?.(entry) ?? true);
  /** Whether a new entry takes an older one's place. Another owner's is not this one's to drop. */
  const isReplaced = (older: Entry, by: Entry) =>
    id(older) !== id(by) && owner.atWork(older) && (config.same?.(older, by) ?? false);
  /** Ids of entries on their first try: passes leave them alone, and those of their lanes. */
  const firstTries = create<ReadonlySet<string>>(() => new Set());

  const mostEver = config.sendAll ? (config.batchSize ?? Infinity) : 1;

  return {
    config,
    lane,
    owner,
    entries,
    setEntries,
    refused,
    firstTries,
    isOnFirstTry: (entry: Entry) => firstTries.getState().has(id(entry)),
    /** The screens that wait for the result of an entry, by its id. */
    askers: new Map<string, Set<Asker<Answer>>>(),
    mostEver,
    /** The most entries of one request. One that runs out of time halves it, until the queue is empty. */
    most: mostEver,
    holds: (entry: Entry) => entries().some((one) => id(one) === id(entry)),
    /** Null takes the entry out. */
    replace: (entry: Entry, next: Entry | null) =>
      setEntries(entries().flatMap((one) => (id(one) !== id(entry) ? [one] : next ? [next] : []))),
    toSend,
    isReplaced,
    /** Whether another entry of its lane has to go out before this one, which may not be in the queue yet. */
    isBehind(entry: Entry) {
      const all = entries();
      const place = all.findIndex((one) => id(one) === id(entry));
      const before = place < 0 ? all : all.slice(0, place);
      return before.some((one) => lane(one) === lane(entry) && toSend(one) && !isReplaced(one, entry));
    },
    setSyncing: (isSyncing: boolean) => store.setState({ isSyncing } as Partial<State>),
  };
}

export type QueueParts<State extends { isSyncing: boolean }, Entry extends Queued, Answer> = ReturnType<
  typeof queueParts<State, Entry, Answer>
>;
