import * as v from 'valibot';
import { create } from 'zustand';

import { api } from '@/shared/api';
import { ApiError, badAnswer, errorField } from '@/shared/api/ApiError';
import { send } from '@/shared/api/transport';
import { elegirIdentidad, useAuthStore } from '@/shared/session/useAuthStore';
import { persisted } from '@/shared/storage/persisted';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';

import { createQueue } from './createQueue';
import type { Attempt, QueueConfig } from './queueConfig';

const mockListeners = new Set<(state: object) => void>();
jest.mock('@/shared/native-safe/network', () => ({
  network: { watch: (listener: () => void) => void mockListeners.add(listener) },
}));
/** As on a network that shuts out the phone's own test of the internet. */
const report = (connected: boolean) =>
  mockListeners.forEach((tell) => tell({ connected, reachable: false, type: connected ? 'wifi' : 'none' }));

jest.mock('@/shared/api/transport');
jest.mock('@/shared/ui/feedback/dialogos', () => ({ avisarDialogo: jest.fn(async () => {}) }));

interface Entry {
  key: string;
  ownerEmail?: string;
  identidadId?: number;
  retries?: number;
}
interface State {
  entries: Entry[];
  isSyncing: boolean;
}

const ME = 'yo@kovri.test';
const entry = (key: string, more: Partial<Entry> = {}): Entry => ({ key, ownerEmail: ME, ...more });
const answered = (status: number, body: object | null = null) =>
  new ApiError(`${status}`, { status, headers: {}, body });
const NO_ANSWER = new ApiError('no answer', null);

/** A queue on a disk, before an app that has just started. The platform answers what `answers` says, else "fine". */
function start(
  disk: { entries: Entry[]; locked?: number; full?: boolean },
  more: Partial<QueueConfig<State, Entry, string>> = {},
) {
  const answers: Record<string, unknown> = {};
  const sent: string[] = [];
  const store = create<State>(() => ({ entries: [], isSyncing: false }));
  const queue = createQueue<State, Entry, string>({
    store,
    stored: persisted(store, {
      name: 'queue',
      fields: { entries: v.array(v.object({ key: v.string() })) },
      storage: {
        getItem: async () => {
          if (disk.locked) throw new Error(`locked ${disk.locked--}`);
          return { state: { entries: disk.entries } };
        },
        async setItem(_name, value) {
          if (disk.full) throw new Error('full');
          disk.entries = (value as { state: State }).state.entries;
        },
      },
    }),
    read: (state) => state.entries,
    write: (entries) => ({ entries }),
    id: ({ key }) => key,
    refusal: ({ key }) => `${key} was refused`,
    async send({ key }) {
      if (!disk.full && !disk.locked) expect(disk.entries.map((one) => one.key)).toContain(key);
      sent.push(key);
      await null;
      if (answers[key]) throw answers[key];
      return 'fine';
    },
    ...more,
  } as QueueConfig<State, Entry, string>);
  return { queue, store, sent, answers, left: () => disk.entries.map(({ key }) => key).join(' ') };
}

const as = (id: number) => useAuthStore.setState({ identidadActiva: { id } as never });
const settled = () => jest.advanceTimersByTimeAsync(0);

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(avisarDialogo).mockClear();
  mockListeners.clear();
  useAuthStore.setState({ user: { id: 1, email: 'YO@kovri.test' }, identidadActiva: null });
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});

it.each([
  ['no answer', NO_ANSWER, 'b c', 'b'],
  ['a failed refresh', new ApiError('x', answered(403).answer, { sessionFailed: true }), 'b c', 'b'],
  ['401', answered(401), 'b c', 'b'],
  ['429', answered(429), 'b c', 'b'],
  ['500', answered(500), 'b', 'b c'],
  ['an unreadable answer', badAnswer('x'), '', 'b c'],
  ['400', answered(400), '', 'b c'],
  ['409 for what is there already', answered(409, { error: 'ya_firmada' }), '', 'b c'],
  ['a fault of the phone', new Error('no such file'), 'b', 'b c'],
])('after %s: what stays, and what was sent', async (_what, answer, stays, wasSent) => {
  const { queue, answers, sent, left } = start(
    { entries: [entry('b'), entry('c')] },
    { judge: (error) => (errorField(error, 'error') === 'ya_firmada' ? { type: 'sent' } : undefined) },
  );
  answers.b = answer;
  await queue.flush();
  await settled();
  expect([left(), sent.join(' ')]).toEqual([stays, wasSent]);
  expect(jest.mocked(avisarDialogo).mock.calls).toEqual(
    answer.message === '400' ? [['No se ha podido enviar', 'b was refused']] : [],
  );
});

it('keeps a refused entry until the user has read about it, and sends it no more', async () => {
  let read = () => {};
  jest.mocked(avisarDialogo).mockReturnValueOnce(new Promise((resolve) => (read = resolve)));
  const { queue, answers, sent, left } = start({ entries: [entry('a'), entry('b')] });
  answers.a = answered(422);
  await queue.flush();
  await queue.flush();
  expect([left(), sent]).toEqual(['a', ['a', 'b']]);
  read();
  await settled();
  expect(left()).toBe('');
});

it('counts only failures of the entry itself, and refuses it after the last attempt', async () => {
  const { queue, answers, store } = start({ entries: [entry('a', { retries: 3 })] });
  answers.a = answered(503);
  await queue.flush();
  answers.a = new Error('no such file');
  await queue.flush();
  expect(store.getState().entries[0]?.retries).toBe(4);
  await queue.flush();
  expect(avisarDialogo).toHaveBeenCalledTimes(1);
});

it('runs one pass at a time, which takes along what is added meanwhile', async () => {
  const { queue, sent, store } = start({ entries: [entry('a')] });
  const both = [queue.flush(), queue.flush()];
  await settled();
  store.setState({ entries: [...store.getState().entries, entry('b')] });
  await Promise.all(both);
  await settled();
  expect(sent).toEqual(['a', 'b']);
});

it('goes on after the app was killed between the answer and its note of it', async () => {
  const disk = { entries: [entry('a')] };
  await start({ ...disk }).queue.flush();
  const { queue, sent, left } = start(disk);
  await queue.flush();
  await settled();
  expect([sent, left()]).toEqual([['a'], '']);
});

it('sends when an entry is added, when the network returns, and again after a server fault', async () => {
  const { sent, store, answers } = start({ entries: [] });
  await settled();
  report(false);
  store.setState({ entries: [entry('a')] });
  await jest.advanceTimersByTimeAsync(600_000);
  expect(sent).toEqual([]);
  answers.a = answered(503);
  report(true);
  await settled();
  expect(sent).toEqual(['a']);
  delete answers.a;
  await jest.advanceTimersByTimeAsync(5_000);
  store.setState({ entries: [entry('b')] });
  await settled();
  expect(sent).toEqual(['a', 'a', 'b']);
});

it('comes back for what could not be read at the start', async () => {
  const { sent } = start({ entries: [entry('a')], locked: 2 });
  await jest.advanceTimersByTimeAsync(5_000);
  expect(sent).toEqual(['a']);
});

it('sends nothing for somebody who leaves while it is being saved', async () => {
  const leave = async () => useAuthStore.setState({ user: { id: 2, email: 'ella@kovri.test' } });
  const saved = jest.fn(async () => {}).mockImplementationOnce(leave);
  const stored = { restored: async () => {}, saved, clear: async () => {}, isRestoring: () => false };
  const { queue, sent } = start({ entries: [entry('a')] }, { stored });
  await settled();
  await queue.flush();
  expect(sent).toEqual([]);
});

it('keeps what is refused once its owner has left, although a screen had waited for it', async () => {
  let answer = (_error: ApiError) => {};
  const send = () => new Promise<string>((_, fail) => (answer = fail));
  const { queue, left } = start({ entries: [] }, { send, firstTry: true });
  const outcome = queue.submit(entry('a'));
  await settled();
  useAuthStore.setState({ user: { id: 2, email: 'ella@kovri.test' } });
  answer(answered(400));
  expect([await outcome, left()]).toEqual([{ type: 'waiting' }, 'a']);
});

it('leaves the entries of other people alone, or discards them where the queue says so', async () => {
  const disk = { entries: [entry('mine'), entry('hers', { ownerEmail: 'ella@kovri.test' })] };
  const waiting = start({ ...disk });
  await waiting.queue.flush();
  await settled();
  expect([waiting.sent, waiting.left()]).toEqual([['mine'], 'hers']);
  useAuthStore.setState({ user: { id: 2, email: 'ella@kovri.test' } });
  await settled();
  expect([waiting.sent, waiting.left()]).toEqual([['mine', 'hers'], '']);
  useAuthStore.setState({ user: { id: 1, email: ME } });

  const discardForeign = jest.fn();
  const discarding = start({ ...disk }, { discardForeign });
  await discarding.queue.flush();
  await settled();
  expect([discarding.sent, discarding.left()]).toEqual([['mine'], '']);
  expect(discardForeign).toHaveBeenCalledWith([disk.entries[1]]);

  useAuthStore.setState({ user: null });
  const nobody = start({ ...disk }, { discardForeign });
  await nobody.queue.flush();
  expect([nobody.sent, nobody.left()]).toEqual([[], 'mine hers']);
});

it('sends nothing as another identity than the one that made it', async () => {
  as(2);
  const { queue, sent, left } = start(
    { entries: [entry('1', { identidadId: 1 }), entry('2', { identidadId: 2 }), entry('any')] },
    { discardForeign: () => {} },
  );
  await queue.flush();
  await settled();
  expect([sent, left()]).toEqual([['2', 'any'], '1']);
  as(1);
  await settled();
  expect([sent, left()]).toEqual([['2', 'any', '1'], '']);
});

it('holds back what stands behind a waiting entry of its lane', async () => {
  const { queue, answers, sent } = start(
    { entries: [entry('1-a'), entry('1-b'), entry('2-a')] },
    { lane: ({ key }) => key[0]! },
  );
  answers['1-a'] = answered(500);
  await queue.flush();
  expect(sent).toEqual(['1-a', '2-a']);
});

it('finds the one bad entry of a request for many', async () => {
  const requests: string[] = [];
  const { queue, left } = start({ entries: ['a', 'b', 'c', 'd'].map((key) => entry(key)) }, {
    send: undefined,
    batchSize: 3,
    async sendAll(entries: Entry[]) {
      const keys = entries.map(({ key }) => key);
      requests.push(keys.join(''));
      if (keys.includes('b')) throw answered(400);
      return new Map(keys.map((key) => [key, { type: 'sent' as const }]));
    },
  } as never);
  await queue.flush();
  await settled();
  expect([requests, left()]).toEqual([['abc', 'a', 'b', 'c', 'd'], '']);
  expect(avisarDialogo).toHaveBeenCalledWith('No se ha podido enviar', 'b was refused');
});

it.each([
  ['sent', undefined, { type: 'sent', answer: 'fine' }, 'old'],
  ['kept', NO_ANSWER, { type: 'waiting', error: NO_ANSWER }, 'old new'],
  ['refused', answered(400), { type: 'refused', error: answered(400) }, 'old'],
])('tells a screen that its entry was %s', async (_how, answer, result, stays) => {
  const { queue, answers, left } = start({ entries: [entry('old', { ownerEmail: 'ella@kovri.test' })] });
  answers.new = answer;
  void queue.flush();
  expect(await queue.submit(entry('new'))).toEqual(result);
  await settled();
  expect([left(), jest.mocked(avisarDialogo).mock.calls]).toEqual([stays, []]);
});

describe('owners', () => {
  const YO = 'YO@kovri.test';
  it.each([
    ['identity', {}, { ownerEmail: YO, identidadId: 4 }],
    ['identity', { ownerEmail: ME, identidadId: 9 }, { ownerEmail: ME, identidadId: 9 }],
    ['identity', { ownerEmail: 'ella@kovri.test' }, { ownerEmail: 'ella@kovri.test' }],
    ['account', {}, { ownerEmail: YO }],
    ['nobody', {}, {}],
  ] as const)('of %s: an entry that names %j is stored with %j', async (owner, named, stamp) => {
    as(4);
    const disk = { entries: [{ key: 'read back' }] };
    const { queue, store } = start(disk, { owner, mine: () => false });
    store.setState({ entries: [{ key: 'early', ...named }] });
    await queue.add({ key: 'added', ...named });
    expect(disk.entries).toEqual([
      { key: 'read back' },
      { key: 'early', ...stamp },
      { key: 'added', ...stamp },
    ]);
  });

  it.each([
    ['identity', 1, []],
    ['account', 1, ['a']],
    ['account', null, []],
    ['nobody', null, ['a']],
  ] as const)('of %s: user %s as another identity sends %j', async (owner, user, wasSent) => {
    as(2);
    if (!user) useAuthStore.setState({ user });
    const { queue, sent } = start({ entries: [entry('a', { identidadId: 1 })] }, { owner });
    await queue.flush();
    expect(sent).toEqual(wasSent);
  });

  it('stops a send between two requests when the profile is switched', async () => {
    const requests: string[] = [];
    useAuthStore.setState({ accessToken: 'one' });
    as(1);
    jest.mocked(send).mockImplementation(async ({ url, headers }) => {
      const path = url.slice(api.baseUrl.length);
      requests.push(`${path} ${headers.Authorization}`);
      if (path === '/first') elegirIdentidad({ id: 2 } as never);
      const data = { accessToken: 'two', refreshToken: 'r', user: { id: 1, email: ME } };
      return { status: 200, headers: {}, data };
    });
    async function twoRequests(_entry: Entry, { checkOwner }: Attempt) {
      await api.post('/first');
      checkOwner();
      await api.post('/second');
      return 'fine';
    }
    const { queue, left } = start({ entries: [] }, { send: twoRequests });
    expect(await queue.submit({ key: 'a' })).toMatchObject({ type: 'waiting' });
    expect([left(), requests]).toEqual(['a', ['/first Bearer one']]);
  });
});

describe.each([
  ['a full disk', { full: true }],
  ['an unreadable key store', { locked: 99 }],
])('with %s', (_what, fault) => {
  it.each([
    ['submit', undefined, 'sent'],
    ['submit', NO_ANSWER, 'unsaved'],
    ['add', undefined, 'sent'],
    ['add', answered(500), 'unsaved'],
  ] as const)('%s that meets %s is %s, and nothing stays', async (how, answer, type) => {
    const { queue, answers, store } = start({ entries: [], ...fault });
    answers.a = answer;
    expect(await queue[how](entry('a'))).toMatchObject({ type });
    expect(store.getState().entries).toEqual([]);
  });

  it('keeps an entry that nobody waits for', async () => {
    const { queue, answers, store, sent } = start({ entries: [], ...fault });
    answers.a = NO_ANSWER;
    store.setState({ entries: [entry('a')] });
    await queue.flush();
    expect([sent, store.getState().entries]).toEqual([['a'], [entry('a')]]);
  });
});

it("lets an entry take the place of its owner's that says the same, but not when it cannot be saved", async () => {
  const other = entry('1-other', { identidadId: 9 });
  const disk = { entries: [other, entry('1-a')], full: false };
  const { queue, answers, store, sent } = start(disk, { same: (one, other) => one.key[0] === other.key[0] });
  answers['1-b'] = answers['1-c'] = NO_ANSWER;
  await queue.submit(entry('1-b'));
  disk.full = true;
  await queue.submit(entry('1-c'));
  expect([sent, store.getState().entries]).toEqual([
    ['1-b', '1-c'],
    [entry('1-b'), other],
  ]);
});

it.each([
  ['all is well', {}, ['1a 2a', '1b']],
  ['the first is not due', { due: ({ key }: Entry) => key !== '1a' }, ['2a']],
  ['the first is not mine', { mine: ({ key }: Entry) => key !== '1a' }, ['1b 2a']],
  ['the first gets no verdict', { first: 'waiting' }, ['1a 2a']],
  ['the first is refused', { first: 'refused' }, ['1a 2a', '1b']],
])('takes the first of each lane into a request for many, when %s', async (_when, more, expected) => {
  const requests: string[] = [];
  const first = 'first' in more ? more.first : 'sent';
  const { queue } = start({ entries: ['1a', '1b', '2a'].map((key) => entry(key)) }, {
    ...more,
    lane: ({ key }: Entry) => key[0],
    async sendAll(entries: Entry[]) {
      requests.push(entries.map(({ key }) => key).join(' '));
      return new Map(entries.map(({ key }) => [key, { type: key === '1a' ? first : 'sent' }]));
    },
  } as never);
  await queue.flush();
  expect(requests).toEqual(expected);
});

it('halves a request for many that ran out of time', async () => {
  const sizes: number[] = [];
  async function sendAll(entries: Entry[]) {
    sizes.push(entries.length);
    if (entries.length > 3) throw new ApiError('too late', null, { timedOut: true });
    return new Map(entries.map(({ key }) => [key, { type: 'sent' as const }]));
  }
  const entries = Array.from({ length: 10 }, (_, i) => entry(`${i}`));
  const { queue, left } = start({ entries }, { send: undefined, batchSize: 10, sendAll } as never);
  for (let pass = 0; pass < 4; pass += 1) await queue.flush();
  await settled();
  expect([sizes, left()]).toEqual([[10, 5, 3, 3, 3, 1], '']);
});

it('keeps all entries of a request for many whose answer cannot be read', async () => {
  const sendAll = () => Promise.reject(badAnswer('x'));
  const { queue, left } = start({ entries: [entry('a'), entry('b')] }, { sendAll });
  await queue.flush();
  await settled();
  expect(left()).toBe('a b');
});

it('on a silent line, answers "add" once it is saved and "submit" once the running pass gives up', async () => {
  const silence = jest.fn(() => new Promise<string>((_, fail) => setTimeout(() => fail(NO_ANSWER), 30_000)));
  const { queue, left } = start({ entries: [] }, { send: silence });
  expect([await queue.add(entry('a')), left()]).toEqual([{ type: 'waiting' }, 'a']);
  await settled();
  const told = jest.fn();
  void queue.submit(entry('b')).then(told);
  await jest.advanceTimersByTimeAsync(30_000);
  expect([told.mock.calls, silence.mock.calls.length]).toEqual([[[{ type: 'waiting' }]], 1]);
});

it('tries a new connection once the pass on the old one has given up', async () => {
  const send = jest
    .fn(async () => 'fine')
    .mockImplementationOnce(() => new Promise((_, fail) => setTimeout(() => fail(NO_ANSWER), 30_000)));
  const { queue, left } = start({ entries: [entry('a')] }, { send });
  await settled();
  void queue.flush();
  report(true);
  await jest.advanceTimersByTimeAsync(30_000);
  expect([left(), send.mock.calls.length]).toEqual(['', 2]);
});

it('tries a new connection when it was to, although the pass on the old one fails just before', async () => {
  const { queue, store, answers, sent } = start({ entries: [entry('a')] }, { delay: 3_000 });
  await settled();
  answers.a = NO_ANSWER;
  void queue.flush();
  report(true);
  store.setState({ entries: [...store.getState().entries, entry('b')] });
  await jest.advanceTimersByTimeAsync(2_999);
  expect(sent).toEqual(['a']);
  await jest.advanceTimersByTimeAsync(1);
  expect(sent).toEqual(['a', 'a']);
});

it('hands on the answers of a pass, and whether a screen waited for each', async () => {
  const onSent = jest.fn();
  const { queue } = start({ entries: [entry('a')] }, { onSent });
  await queue.submit(entry('b'));
  await settled();
  expect(onSent.mock.calls).toEqual([
    [
      [
        { entry: entry('a'), answer: 'fine', awaited: false },
        { entry: entry('b'), answer: 'fine', awaited: true },
      ],
      { screenTold: true },
    ],
  ]);
});

it('sends past a stored entry that cannot be read, and leaves it stored', async () => {
  const disk = { entries: [{ clave: 'newer' } as never, entry('a')] };
  const { queue, sent } = start(disk);
  await queue.flush();
  await settled();
  expect([sent, disk.entries]).toEqual([['a'], [{ clave: 'newer' }]]);
});

it('sends only the newest, when the app ended before that could take the place of an older one', async () => {
  const entries = [entry('old'), entry('new'), entry('hers', { ownerEmail: 'ella@kovri.test' })];
  const { queue, sent, left } = start({ entries }, { same: () => true });
  await queue.flush();
  await settled();
  expect([sent, left()]).toEqual([['new'], 'hers']);
});

it('never leaves the device with an older entry when the platform has the newer one', async () => {
  const writes: string[] = [];
  const disk = {
    get entries() {
      return [entry('1-old')];
    },
    set entries(now: Entry[]) {
      writes.push(now.map(({ key }) => key).join(' '));
    },
  };
  const { queue } = start(disk, {
    same: () => true,
    send: undefined,
    sendAll: async () => new Map(),
  } as never);
  await queue.submit(entry('1-new'), async () => 'fine');
  await settled();
  expect(writes).toEqual(['1-old 1-new', '']);
});

describe('with a first try', () => {
  /** Entries that begin alike are one lane. The platform takes a second for "slow", and answers the rest at once. */
  function startFirst(entries: Entry[], failure?: unknown) {
    const tries: string[] = [];
    const started = start(
      { entries },
      {
        firstTry: true,
        lane: ({ key }) => key[0]!,
        judge: (error, _entry, first) =>
          first && (error as ApiError).status === 429 ? { type: 'refused', error } : undefined,
        async send({ key }, { first }) {
          tries.push(first ? `${key}!` : key);
          if (key === 'slow') await new Promise((resolve) => setTimeout(resolve, 1_000));
          if (failure) throw failure;
          return 'fine';
        },
      },
    );
    return { ...started, tries };
  }

  it.each([
    ['an answer', undefined, 'sent', 'a!'],
    ['what only a first try takes for a refusal', answered(429), 'refused', 'a!'],
    ['no answer', NO_ANSWER, 'waiting', 'a! a'],
  ])('after %s: the outcome, and the tries', async (_what, failure, outcome, expected) => {
    const { queue, tries } = startFirst([], failure);
    expect((await queue.submit(entry('a'))).type).toBe(outcome);
    await jest.advanceTimersByTimeAsync(5_000);
    expect(tries.join(' ')).toBe(expected);
  });

  it('goes out beside a running pass, but never before another of its lane', async () => {
    const { queue, tries } = startFirst([entry('slow')]);
    await settled();
    const outcomes = [await queue.submit(entry('a')), await queue.submit(entry('second'))];
    expect([outcomes.map(({ type }) => type), tries]).toEqual([
      ['sent', 'waiting'],
      ['slow', 'a!'],
    ]);
    await jest.advanceTimersByTimeAsync(1_000);
    expect(tries).toEqual(['slow', 'a!', 'second']);
  });

  it('does not wear out the patience of the passes while it runs', async () => {
    const times: number[] = [];
    const begin = Date.now();
    const send = () => {
      times.push((Date.now() - begin) / 1000);
      return new Promise<string>((_, fail) => setTimeout(() => fail(NO_ANSWER), 30_000));
    };
    void start({ entries: [] }, { firstTry: true, send }).queue.submit(entry('a'));
    await jest.advanceTimersByTimeAsync(90_000);
    expect(times).toEqual([0, 35, 70]);
  });

  it('is left alone by a pass, and holds up its lane until it is answered', async () => {
    const { queue, tries, left } = startFirst([]);
    void queue.submit(entry('slow'));
    void queue.submit(entry('second'));
    await jest.advanceTimersByTimeAsync(999);
    expect([tries, left()]).toEqual([['slow!'], 'slow second']);
    await jest.advanceTimersByTimeAsync(10);
    expect([tries, left()]).toEqual([['slow!', 'second'], '']);
  });
});
