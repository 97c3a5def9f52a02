import type { Queued } from './queueConfig';
import type { QueueParts } from './queueParts';
import type { Outcome, Result } from './result';

/**
 * Puts a screen's entry into the queue, in the place of those that it replaces, and tells what became of it.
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
  const without = (gone: Entry[]) => entries().filter((one) => !gone.some((other) => id(other) === id(one)));
  // What it replaces may be among the stored ones.
  await stored.restored().catch(() => {});

  const asking = askers.get(id(entry)) ?? new Set();
  let result: Result<Answer> | undefined;
  let wake = () => {};
  const told = new Promise<void>((resolve) => (wake = resolve));
  function ask(first: Result<Answer>) {
    result ??= first;
    // At once with the entry itself: left alone on the device, an older one would later be sent over the newer.
    if (olderStay && first.type === 'sent') queue.setEntries(without(older));
    wake();
  }
  askers.set(id(entry), asking.add(ask));

  const older = entries().filter((one) => queue.isReplaced(one, entry));
  const itself = entries().filter((one) => id(one) === id(entry));
  const replaced = [...itself, ...older];
  // The answer to a first try may refuse the entry: until then the older ones stay, unsent.
  const olderStay = queue.isOnFirstTry(entry);
  queue.refused.delete(id(entry));
  queue.setEntries([...without(olderStay ? itself : replaced), entry]);

  const saved = await isSaved();
  if (until === 'tried' || !saved) await Promise.race([told, passOver(() => !result)]);
  asking.delete(ask);
  if (asking.size === 0) askers.delete(id(entry));

  const outcome = result ?? { type: 'waiting' };
  const isKept = outcome.type !== 'sent' && outcome.type !== 'refused';
  if (isKept && !saved && !(await isSaved())) {
    // The device still holds what it was to replace.
    queue.setEntries([...(olderStay ? itself : replaced), ...without([entry])]);
    return { type: 'unsaved', error: outcome.error };
  }
  if (olderStay && isKept) queue.setEntries(without(older));
  return isKept && replaced.length > 0 ? { ...outcome, replaced: true } : outcome;
}
