import { ApiError, isApiError } from '@/shared/api/ApiError';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';

import type { Attempt, Queued, Sent } from './queueConfig';
import type { Direct, QueueParts } from './queueParts';
import { concernsAll, type Result, resultOf } from './result';

/**
 * Tries every entry that can go out, once, or only the `first` one, for which a screen waits. Gives false when it gave up
 * because nothing gets through.
 */
export async function runPass<State extends { isSyncing: boolean }, Entry extends Queued, Answer>(
  queue: QueueParts<State, Entry, Answer>,
  only?: { entry: Entry; direct?: Direct<Answer> },
): Promise<boolean> {
  const first = only !== undefined;
  const { config, lane, owner, entries, replace, refused, askers } = queue;
  const { id, attempts = 5 } = config;
  const tried = new Map<string, Result['type']>();
  /** Entries of a request for many that was refused: each gets a request of its own. */
  const alone = new Set<string>();
  const sent: Sent<Entry, Answer>[] = [];
  const unwanted = new Map<Entry, string>();
  let screenTold = false;

  function discardForeign() {
    const foreign = entries().filter(owner.isForeign);
    if (!config.discardForeign || foreign.length === 0) return;
    config.discardForeign(foreign);
    foreign.forEach((entry) => replace(entry, null));
  }

  /** For an app that ended during a first try: the older entry that was to be replaced is still there. */
  function dropReplaced() {
    const all = entries();
    const stands = (one: Entry) => queue.toSend(one) && !queue.isOnFirstTry(one);
    all.forEach((one, i) => {
      const isOld = all.slice(i + 1).some((newer) => stands(newer) && queue.isReplaced(one, newer));
      if (isOld) replace(one, null);
    });
  }

  /** Read anew each time: what is added meanwhile goes along, what was taken out does not. */
  function nextBatch() {
    if (only)
      return entries().filter(
        (one) =>
          id(one) === id(only.entry) && !tried.has(id(one)) && queue.toSend(one) && !queue.isBehind(one),
      );
    const firsts = new Map<string, Entry>();
    const busy = new Set(entries().filter(queue.isOnFirstTry).map(lane));
    for (const entry of entries()) {
      const isOver = tried.get(id(entry)) === 'sent' || tried.get(id(entry)) === 'refused';
      if (!isOver && !firsts.has(lane(entry)) && queue.toSend(entry)) firsts.set(lane(entry), entry);
    }
    const open = [...firsts.values()].filter(
      (one) => !busy.has(lane(one)) && !tried.has(id(one)) && (config.due?.(one) ?? true),
    );
    return open.slice(0, open[0] && alone.has(id(open[0])) ? 1 : queue.most);
  }

  async function send(batch: Entry[]): Promise<Map<string, Result<Answer>>> {
    function checkOwner() {
      if (!batch.every(owner.atWork))
        throw new ApiError('La sesión ha cambiado', null, { sessionFailed: true });
    }
    const attempt = { first, checkOwner };
    if (config.sendAll && !only?.direct) return config.sendAll(batch, attempt);
    const sendOne = only?.direct ?? ((now: Attempt) => config.send!(batch[0]!, now));
    return new Map([[id(batch[0]!), { type: 'sent', answer: await sendOne(attempt) }]]);
  }

  function judge(error: unknown, entry: Entry): Result<Answer> {
    const own = config.judge?.(error, entry, first);
    if (own) return own;
    const result = resultOf(error);
    // The verdicts on many are in the answer: that it came says nothing of any of them.
    return result.type === 'sent' && config.sendAll && !only?.direct ? { type: 'waiting', error } : result;
  }

  /** Null when a request for many was refused: one bad entry is enough for that. */
  async function attempt(batch: Entry[]) {
    try {
      return await send(batch);
    } catch (error) {
      if (batch.length > 1 && isApiError(error) && error.timedOut) queue.most = Math.ceil(batch.length / 2);
      const results = batch.map((entry) => judge(error, entry));
      if (batch.length > 1 && results.some(({ type }) => type === 'refused')) return null;
      return new Map(batch.map((entry, i) => [id(entry), results[i]!]));
    }
  }

  function settle(entry: Entry, verdict: Result<Answer>) {
    const hasOwner = owner.atWork(entry);
    // Once its owner has left there is nobody to tell of a refusal: it waits, and is refused again when they are back.
    const told: Result<Answer> = verdict.type === 'refused' && !hasOwner ? { type: 'waiting' } : verdict;
    const retries = (entry.retries ?? 0) + 1;
    // The last failed attempt refuses.
    const result: Result<Answer> =
      told.type === 'failed' && retries >= attempts && hasOwner
        ? { type: 'refused', error: told.error }
        : told;
    const asking = [...(askers.get(id(entry)) ?? [])];
    const awaited = asking.length > 0;
    screenTold ||= awaited;
    tried.set(id(entry), result.type);
    if (result.type === 'sent') sent.push({ entry, answer: result.answer, awaited });

    if ('settle' in config) replace(entry, config.settle(entry, told, first));
    else if (result.type === 'failed') replace(entry, { ...entry, retries });
    else if (result.type === 'sent' || (result.type === 'refused' && awaited)) replace(entry, null);
    else if (result.type === 'refused' && queue.holds(entry))
      refuse(entry, config.refusal(entry, result.error));
    asking.forEach((ask) => ask(result));
  }

  function refuse(entry: Entry, words: string | null) {
    if (words === null) return replace(entry, null);
    refused.add(id(entry));
    unwanted.set(entry, words);
  }

  async function tellRefusals() {
    await avisarDialogo('No se ha podido enviar', [...unwanted.values()].join('\n'));
    for (const entry of unwanted.keys()) if (refused.delete(id(entry))) replace(entry, null);
  }

  discardForeign();
  dropReplaced();
  let getsThrough = true;
  while (getsThrough) {
    // What cannot be saved is sent all the same. Nothing comes between the choice of an entry and its request.
    const before = new Set(entries().map(id));
    await config.stored.saved().catch(() => {});
    if (entries().some((entry) => !before.has(id(entry)))) continue;
    const batch = nextBatch();
    if (batch.length === 0) break;
    if (!first) queue.setSyncing(true);
    const results = await attempt(batch);
    for (const entry of batch) {
      const result = results && (results.get(id(entry)) ?? { type: 'waiting' as const });
      if (result) settle(entry, result);
      else alone.add(id(entry));
      // That an owner has left says nothing of the entries of whoever came.
      if (result?.type === 'waiting' && concernsAll(result.error) && owner.atWork(entry)) getsThrough = false;
    }
  }
  if (unwanted.size > 0) void tellRefusals();
  if (sent.length > 0) config.onSent?.(sent, { screenTold });
  return getsThrough;
}
