import { onlineManager } from '@tanstack/react-query';
import { useEffect } from 'react';

import { useAuthStore } from '@/shared/session/useAuthStore';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';

import type { Queued, QueueConfig } from './queueConfig';
import { concernsAll, type Result, resultOf } from './result';

/** Ms until the next pass when one has left something behind although there is coverage. */
const PATIENCE = [5_000, 15_000, 45_000, 120_000];

function ownerIsSignedIn({ ownerEmail }: Queued) {
  const { user } = useAuthStore.getState();
  return user !== null && (!ownerEmail || ownerEmail.toLowerCase() === user.email.toLowerCase());
}

const ownerIsAtWork = (entry: Queued) =>
  ownerIsSignedIn(entry) &&
  (!entry.identidadId || entry.identidadId === useAuthStore.getState().identidadActiva?.id);

/**
 * Writes that outlive a lack of coverage. Entries are saved before they are sent, and sent in passes, one at a time:
 * when a screen mounts the flusher, when an entry is added, when the network returns, and when its owner comes back.
 */
export function createQueue<State extends { isSyncing: boolean }, Entry extends Queued, Answer = unknown>(
  config: QueueConfig<State, Entry, Answer>,
) {
  const { store, stored, id, mine = ownerIsAtWork, lane = id, delay = 0, attempts = 5 } = config;
  const entries = () => config.read(store.getState());
  const setSyncing = (isSyncing: boolean) => store.setState({ isSyncing } as Partial<State>);

  /** Who waits for the result of an entry. */
  const askers = new Map<string, (result: Result<Answer>) => void>();
  /** Entries that were refused, while the user is being told. */
  const refused = new Set<string>();
  let known = new Set<string>();
  let running: Promise<void> | null = null;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let patience = 0;

  function replace(entry: Entry, next: Entry | null) {
    const change = (one: Entry) => (id(one) !== id(entry) ? [one] : next ? [next] : []);
    store.setState(config.write(entries().flatMap(change)));
  }

  function discardForeign() {
    if (!config.discardForeign || !useAuthStore.getState().user) return;
    const foreign = entries().filter((entry) => !ownerIsSignedIn(entry));
    if (foreign.length === 0) return;
    config.discardForeign(foreign);
    foreign.forEach((entry) => replace(entry, null));
  }

  /** Null when a request for many was refused: one bad entry is enough for that. */
  async function attempt(batch: Entry[]): Promise<Map<string, Result<Answer>> | null> {
    try {
      if ('sendAll' in config) return await config.sendAll(batch);
      return new Map([[id(batch[0]!), { type: 'sent', answer: await config.send(batch[0]!) }]]);
    } catch (error) {
      const results = batch.map((entry) => config.judge?.(error, entry) ?? resultOf(error));
      if (batch.length > 1 && results.some(({ type }) => type === 'refused')) return null;
      return new Map(batch.map((entry, i) => [id(entry), results[i]!]));
    }
  }

  /** Applies a result, and gives it as it ended up: the last failed attempt refuses. */
  function settle(entry: Entry, told: Result<Answer>): Result<Answer> {
    const retries = (entry.retries ?? 0) + 1;
    const result: Result<Answer> =
      told.type === 'failed' && retries >= attempts ? { type: 'refused', error: told.error } : told;
    const ask = askers.get(id(entry));
    if ('settle' in config) replace(entry, config.settle(entry, told));
    else if (result.type === 'failed') replace(entry, { ...entry, retries });
    else if (result.type === 'sent' || (result.type === 'refused' && ask)) replace(entry, null);
    else if (result.type === 'refused') refused.add(id(entry));
    askers.delete(id(entry));
    ask?.(result);
    return result;
  }

  async function tell(texts: string[], about: Entry[]) {
    await avisarDialogo('No se ha podido enviar', texts.join('\n'));
    for (const entry of about) {
      replace(entry, null);
      refused.delete(id(entry));
    }
  }

  async function pass() {
    await stored.restored();
    discardForeign();

    const tried = new Set<string>();
    const alone = new Set<string>();
    const closed = new Set<string>();
    const sent: Entry[] = [];
    const unwanted: Entry[] = [];
    const texts: string[] = [];

    // Read anew each time: what is added meanwhile goes along, what was taken out does not.
    const next = () => {
      const open = entries().filter(
        (entry) =>
          !tried.has(id(entry)) &&
          !refused.has(id(entry)) &&
          !closed.has(lane(entry)) &&
          mine(entry) &&
          (config.due?.(entry) ?? true),
      );
      const many = 'sendAll' in config && open[0] && !alone.has(id(open[0]));
      return open.slice(0, many ? config.batchSize : 1);
    };

    let over = false;
    while (!over) {
      // Nothing comes between the choice of an entry and its request: its owner could have left meanwhile.
      await stored.saved().catch(() => {});
      const batch = next();
      if (batch.length === 0) break;
      setSyncing(true);
      const results = await attempt(batch);
      if (!results) {
        batch.forEach((entry) => alone.add(id(entry)));
        continue;
      }
      for (const entry of batch) {
        const result = settle(entry, results.get(id(entry)) ?? { type: 'waiting' });
        tried.add(id(entry));
        if (result.type === 'sent') sent.push(entry);
        if (result.type === 'waiting' || result.type === 'failed') closed.add(lane(entry));
        if (result.type === 'waiting' && concernsAll(result.error)) over = true;
        if (result.type === 'refused' && 'refusal' in config && refused.has(id(entry))) {
          unwanted.push(entry);
          texts.push(config.refusal(entry, result.error));
        }
      }
    }
    if (unwanted.length > 0) void tell(texts, unwanted);
    if (sent.length > 0) {
      patience = 0;
      config.onSent?.(sent);
    }
  }

  function schedule(wait = delay) {
    clearTimeout(timer);
    timer = setTimeout(() => void flush(), wait);
  }

  async function run() {
    let again = true;
    try {
      await pass();
      again = entries().some((entry) => mine(entry) && !refused.has(id(entry)));
    } catch (error) {
      console.warn(`Queue: ${(error as Error).message}`);
    }
    running = null;
    setSyncing(false);
    if (again && onlineManager.isOnline()) schedule(PATIENCE[Math.min(patience++, PATIENCE.length - 1)]);
  }

  /** Sends what is due now, or joins the pass that is running. */
  function flush(): Promise<void> {
    running ??= run();
    return running;
  }

  store.subscribe(() => {
    const now = entries().map(id);
    const grown = now.some((one) => !known.has(one));
    known = new Set(now);
    if (grown && onlineManager.isOnline()) schedule();
  });
  onlineManager.subscribe((online) => {
    if (online) schedule();
  });
  useAuthStore.subscribe(({ user, identidadActiva }, before) => {
    const isBack = user?.id !== before.user?.id || identidadActiva?.id !== before.identidadActiva?.id;
    if (user && isBack) schedule();
  });
  // A pass reads again what could not be read at the start, and comes back until it can.
  stored.restored().catch(() => schedule(PATIENCE[0]));

  return {
    flush,
    /**
     * Adds an entry and sends it at once, for a screen that shows what became of it: "waiting" is safe in the queue,
     * "refused" has left it and is for the screen to tell.
     */
    async submit(entry: Entry): Promise<Result<Answer>> {
      let result: Result<Answer> = { type: 'waiting' };
      askers.set(id(entry), (told) => (result = told));
      known.add(id(entry));
      store.setState(config.write([...entries(), entry]));
      await running;
      if (askers.has(id(entry))) await flush();
      askers.delete(id(entry));
      return result;
    },
    /** Sends what waits as soon as the caller is drawn. */
    useFlusher: () => useEffect(() => schedule(), []),
  };
}
