import { useEffect } from 'react';
import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';

import { useAuthStore } from '@/shared/session/useAuthStore';

import { handIn } from './handIn';
import { lineOf } from './line';
import type { Queued, QueueConfig } from './queueConfig';
import { type Direct, queueParts } from './queueParts';
import { runPass } from './runPass';

/** Ms until the next pass when one has left something behind although there is coverage. */
const PATIENCE = [5_000, 15_000, 45_000, 120_000];

/**
 * Writes that outlive a lack of coverage. Entries are saved before they are sent, and sent in passes, one at a time:
 * when a screen mounts the flusher, when an entry is added, when the network returns, and when its owner comes back.
 */
export function createQueue<State extends { isSyncing: boolean }, Entry extends Queued, Answer = unknown>(
  config: QueueConfig<State, Entry, Answer>,
) {
  const { store, stored, id, delay = 0 } = config;
  let patience = 0;
  const queue = queueParts<State, Entry, Answer>({
    ...config,
    onSent(...told) {
      patience = 0;
      config.onSent?.(...told);
    },
  });
  const { entries, owner } = queue;
  let known = new Set(entries().map(id));
  /** Gives whether requests got through. */
  let running: Promise<boolean> | null = null;
  let timer: ReturnType<typeof setTimeout> | undefined;
  /** The planned pass is to be the first on a new connection: no pause takes its place. */
  let anew = false;

  function schedule(wait = delay) {
    clearTimeout(timer);
    timer = setTimeout(() => void (anew ? flushAnew() : flush()), wait);
  }

  const line = lineOf(config.needs ?? 'connection', () => {
    anew = true;
    schedule();
  });

  function pause(left: Entry[]) {
    if (config.pause) return config.pause(left);
    return line.isUp() ? PATIENCE[Math.min(patience++, PATIENCE.length - 1)]! : null;
  }

  async function run() {
    anew = false;
    let again = false;
    function trouble(error: unknown) {
      console.warn(`Queue: ${(error as Error).message}`);
      again = true;
      return false;
    }
    // While the stored entries cannot be read, the new ones go out without them.
    await stored.restored().catch(trouble);
    const gotThrough = await runPass(queue).catch(trouble);
    running = null;
    queue.setSyncing(false);
    const left = entries().filter((entry) => queue.toSend(entry) && !queue.isOnFirstTry(entry));
    if (left.length === 0) queue.most = queue.mostEver;
    const wait = !anew && (again || left.length > 0) ? pause(left) : null;
    if (wait !== null) schedule(wait);
    return gotThrough;
  }

  /** Sends what is due now, or joins the pass that is running. */
  async function flush() {
    await (running ??= run());
  }

  /** For a new connection: a running pass may still hang on the one before, and is followed by another if it gives up. */
  async function flushAnew() {
    anew = false;
    if (!(await running)) await flush();
  }

  /** A running pass takes a new entry along, unless it was about to end. */
  async function passOver(isAwaited: () => boolean) {
    if ((await (running ?? true)) && isAwaited()) await flush();
  }

  async function submitFirst(given: Entry, direct?: Direct<Answer>) {
    const entry = owner.stamp(given);
    await stored.restored().catch(() => {});
    if (queue.isBehind(entry)) return handIn(queue, entry, 'saved', passOver);
    queue.firstTries.setState(new Set([...queue.firstTries.getState(), id(entry)]), true);
    try {
      return await handIn(queue, entry, 'tried', async () => void (await runPass(queue, { entry, direct })));
    } finally {
      queue.firstTries.setState(
        new Set([...queue.firstTries.getState()].filter((one) => one !== id(entry))),
        true,
      );
      if (entries().some(queue.toSend) && line.isUp()) schedule(queue.holds(entry) ? PATIENCE[0] : delay);
    }
  }

  store.subscribe(() => {
    const added = new Set(entries().filter((entry) => !known.has(id(entry))));
    known = new Set(entries().map(id));
    if (added.size === 0) return;
    // What is read back is not made by whoever is at work now.
    if (!stored.isRestoring()) {
      const stamped = entries().map((entry) => (added.has(entry) ? owner.stamp(entry) : entry));
      const before = entries();
      if (stamped.some((entry, i) => entry !== before[i])) queue.setEntries(stamped);
    }
    if (line.isUp()) schedule();
  });
  useAuthStore.subscribe(({ user, identidadActiva }, before) => {
    const isBack = user?.id !== before.user?.id || identidadActiva?.id !== before.identidadActiva?.id;
    if (user && isBack) schedule();
  });
  // A pass reads again what could not be read at the start, and comes back until it can.
  stored.restored().catch(() => schedule(PATIENCE[0]));

  return {
    flush,
    /** For a reason to send that the engine does not know of: a pass after `delay`, in place of the one that was planned. */
    flushSoon: () => schedule(),
    /**
     * Adds an entry and sends it at once, for a screen that shows what became of it. "waiting" and "failed" are safe in
     * the queue, with an `error` when the entry itself was tried; "refused" and "unsaved" have left it and are for the
     * screen to tell. `direct` gives the entry a first try (see `firstTry`) by a request of its own.
     */
    submit: (entry: Entry, direct?: Direct<Answer>) =>
      config.firstTry || direct ? submitFirst(entry, direct) : handIn(queue, entry, 'tried', passOver),
    /** Adds an entry for a screen that needs no answer: "waiting" as soon as it is saved, else as `submit`. */
    add: (entry: Entry) => handIn(queue, entry, 'saved', passOver),
    remove: (entry: Entry) => queue.replace(entry, null),
    /** Sends what waits as soon as the caller is drawn. It is all that a layout needs. */
    useFlusher: () => useEffect(() => schedule(), []),
    /** The entries to count or list as waiting: all but one whose first try a screen is waiting for. */
    useWaiting: (): Entry[] => {
      const firstTries = useStore(queue.firstTries);
      return useStore(
        store,
        useShallow((state) => config.read(state).filter((entry) => !firstTries.has(id(entry)))),
      );
    },
  };
}
