import { ownership } from './ownership';
import type { Queued, QueueConfig } from './queueConfig';
import type { Result } from './result';

export type Asker<Answer> = (result: Result<Answer>) => void;

/** What the passes of one queue and those who hand in its entries have in common. */
export function queueParts<State extends { isSyncing: boolean }, Entry extends Queued, Answer>(
  config: QueueConfig<State, Entry, Answer>,
) {
  const { store, id } = config;
  const owner = ownership(config.owner ?? 'identity');
  const entries = () => config.read(store.getState());
  const setEntries = (next: Entry[]) => store.setState(config.write(next));
  /** Ids of entries that were refused, while the user is being told. */
  const refused = new Set<string>();

  return {
    config,
    owner,
    entries,
    setEntries,
    refused,
    /** Ids of entries on their first try: passes leave them alone, and their lanes wait. */
    onFirstTry: new Set<string>(),
    /** The screens that wait for the result of an entry, by its id. */
    askers: new Map<string, Set<Asker<Answer>>>(),
    holds: (entry: Entry) => entries().some((one) => id(one) === id(entry)),
    /** Null takes the entry out. */
    replace: (entry: Entry, next: Entry | null) =>
      setEntries(entries().flatMap((one) => (id(one) !== id(entry) ? [one] : next ? [next] : []))),
    toSend: (entry: Entry) =>
      owner.atWork(entry) && !refused.has(id(entry)) && (config.mine?.(entry) ?? true),
    setSyncing: (isSyncing: boolean) => store.setState({ isSyncing } as Partial<State>),
  };
}

export type QueueParts<State extends { isSyncing: boolean }, Entry extends Queued, Answer> = ReturnType<
  typeof queueParts<State, Entry, Answer>
>;
