import type { Queued } from './queueConfig';
import type { QueueParts } from './queueParts';
import type { Outcome, Result } from './result';

/**
 * Puts a screen's entry into the queue, in the place of any that says the same, and tells what became of it.
 * `passOver` runs the passes that could send it, for as long as somebody waits.
 */
export async function handIn<State extends { isSyncing: boolean }, Entry extends Queued, Answer>(
  queue: QueueParts<State, Entry, Answer>,
  given: Entry,
  until: 'saved' | 'tried',
  passOver: (isAwaited: () => boolean) => Promise<void>,
): Promise<Outcome<Answer>> {
  const { config, entries, askers } = queue;
  const { id, stored } = config;
  const entry = queue.owner.stamp(given);
  const isSaved = () =>
    stored.saved().then(
      () => true,
      () => false,
    );
  // What it replaces may be among the stored ones.
  await stored.restored().catch(() => {});

  const asking = askers.get(id(entry)) ?? new Set();
  let result: Result<Answer> | undefined;
  let wake = () => {};
  const told = new Promise<void>((resolve) => (wake = resolve));
  function ask(first: Result<Answer>) {
    result ??= first;
    wake();
  }
  askers.set(id(entry), asking.add(ask));

  // Another owner's entry is not this one's to drop.
  const givesWay = (one: Entry) => queue.owner.atWork(one) && config.same?.(one, entry);
  const replaced = entries().filter((one) => id(one) === id(entry) || givesWay(one));
  queue.refused.delete(id(entry));
  queue.setEntries([...entries().filter((one) => !replaced.includes(one)), entry]);

  const saved = await isSaved();
  if (until === 'tried' || !saved) await Promise.race([told, passOver(() => !result)]);
  asking.delete(ask);
  if (asking.size === 0) askers.delete(id(entry));

  const outcome = result ?? { type: 'waiting' };
  if (outcome.type === 'sent' || outcome.type === 'refused') return outcome;
  if (saved || (await isSaved())) return replaced.length > 0 ? { ...outcome, replaced: true } : outcome;
  // The device still holds what it was to replace.
  queue.setEntries([...replaced, ...entries().filter((one) => id(one) !== id(entry))]);
  return { type: 'unsaved', error: outcome.error };
}
