/*
 * Drives the auth store and the api client together over a faked `send`, and judges them by the
 * requests in `sent` and the state left in the store. Before each test the store holds 'old' while
 * the platform takes 'access-0', so a plain call is refused, the refresh moves both sides to
 * 'access-1', and the call goes out again. Tests bend this through `answers`. The store is shared
 * by all tests, so the set-up must reset it.
 */
import { api } from '@/shared/api';
import { ApiError } from '@/shared/api/ApiError';
import { worksForFormerPerson } from '@/shared/api/formerPerson';
import { refreshSessionOnce, retryAfterMs } from '@/shared/api/session';
import { send, type WireRequest } from '@/shared/api/transport';

import { onLogout } from './logoutCleanups';
import { useAuthStore } from './useAuthStore';

jest.mock('@/shared/api/transport');

const USER = { id: 2, email: 'profesor@kovri.test', name: 'Andrés' };
const auth = () => useAuthStore.getState();
const refuse = (status: number, headers = {}, body: object | null = null) =>
  new ApiError(`${status}`, { status, headers, body });

/** The platform in one function: it knows one access token at a time and answers what the test says. */
let valid: string;
/**
 * A path listed here is answered whatever token it carries; any other gets 'fine' for the valid
 * token and 401 for the rest.
 */
let answers: Record<string, (request: WireRequest) => unknown>;
let sent: string[];

beforeEach(() => {
  let tokens = 0;
  valid = 'access-0';
  sent = [];
  answers = {
    '/mobile/auth/refresh': () => {
      valid = `access-${++tokens}`;
      return { accessToken: valid, refreshToken: `refresh-${tokens}` };
    },
  };
  jest.mocked(send).mockImplementation(async (request) => {
    const path = request.url.slice(api.baseUrl.length);
    const bearer = request.headers.Authorization?.replace('Bearer ', '') ?? 'nobody';
    sent.push(`${path} ${bearer}`);
    // The request is noted before this pause and answered after it, so an answer that logs out
    // acts only once `send` has handed back its promise.
    await null;
    const answer = answers[path];
    if (!answer && bearer !== valid) throw refuse(401);
    return { status: 200, headers: {}, data: answer ? await answer(request) : 'fine' };
  });
  // `setState` merges, so without this logout an identity or the biometric flag of the test before
  // would stay. It also moves `holder` on, which shuts out a refresh still under way.
  auth().logout();
  useAuthStore.setState({ user: USER, accessToken: 'old', refreshToken: 'refresh-0', isAuthenticated: true });
});

// What is asked for in the same task as an answer to somebody who has signed out counts as theirs.
afterEach(() => new Promise((resolve) => setTimeout(resolve, 1)));

const refreshes = () => sent.filter((line) => line.startsWith('/mobile/auth/refresh')).length;

it('renews the session once for all calls that were answered 401, and sends each again', async () => {
  const all = await Promise.all([api.get('/a'), api.post('/b', {}), api.get('/mobile/auth/foto')]);
  expect(all.map(({ data }) => data)).toEqual(['fine', 'fine', 'fine']);
  expect(refreshes()).toBe(1);
  expect(sent.slice(-3)).toEqual(['/a access-1', '/b access-1', '/mobile/auth/foto access-1']);
});

it('waits for a token at the start, beside the session check, and refreshes once', async () => {
  // 'refresh-0' remains from the set-up, so `/a` has a renewal to wait for instead of going out as
  // 'nobody'.
  useAuthStore.setState({ accessToken: null, isAuthenticated: false });
  const [checked] = await Promise.all([auth().checkSession(), api.get('/a')]);
  expect([checked, sent]).toEqual([true, ['/mobile/auth/refresh nobody', '/a access-1']]);
});

it('passes on a second 401, and a refused password, without another refresh', async () => {
  // Refuses 'access-1' as well as 'old': one refresh comes between the two 401s, and the second
  // 401 reaches the caller.
  answers['/a'] = () => Promise.reject(refuse(401));
  await expect(api.get('/a')).rejects.toMatchObject({ status: 401, sessionFailed: false });
  answers['/mobile/auth/login'] = () => Promise.reject(refuse(401));
  await expect(auth().login({ email: 'a', password: 'b' })).rejects.toMatchObject({ sessionFailed: false });
  expect([refreshes(), auth().isLoading]).toEqual([1, false]);
});

// `refreshSession` logs out for 401, 403 and 404 only. So 404 empties the store, while 500, or a
// missing status, which counts as 0 there, leaves 'refresh-0' for a later try.
it.each([
  ['refused', refuse(404), false, null],
  ['answered 500', refuse(500), true, 'refresh-0'],
  ['not answered', new ApiError('x', null), true, 'refresh-0'],
])('marks the failure of a refresh that was %s', async (_how, failure, signedIn, refreshToken) => {
  answers['/mobile/auth/refresh'] = () => Promise.reject(failure);
  await expect(api.get('/a')).rejects.toMatchObject({ status: failure.status, sessionFailed: true });
  expect(auth()).toMatchObject({ isAuthenticated: signedIn, refreshToken });
});

it("tells a failed renewal in words, and not by the platform's code", async () => {
  answers['/mobile/auth/refresh'] = () => Promise.reject(refuse(503, {}, { error: 'maintenance' }));
  await expect(api.post('/a', {})).rejects.toMatchObject({ status: 503, sessionFailed: true, body: {} });
});

it("asks for what is open to everybody without the phone's session, once that has ended", async () => {
  // Refuses any token and answers a request without one. The second request goes out bare and no
  // refresh is spent on it.
  answers['/id/abc'] = ({ headers }) => (headers.Authorization ? Promise.reject(refuse(401)) : 'fine');
  expect((await api.get('/id/abc')).data).toBe('fine');
  expect([sent, auth().refreshToken]).toEqual([['/id/abc old', '/id/abc nobody'], 'refresh-0']);
});

// Without an access token, `checkSession` falls back on the stored user and identity unless the
// platform refused. 403 logs out and so loses the user; 400 does not log out, yet still gives
// false.
it.each([
  ['no answer', new ApiError('x', null), 7, true],
  ['no answer and no identity', new ApiError('x', null), null, false],
  ['a server error', refuse(502), 7, true],
  ['too many requests', refuse(429, { 'retry-after': '0.001' }), 7, true],
  ['an unreadable answer', null, 7, true],
  ['a refusal', refuse(403), 7, false],
  ['a refusal that does not end it', refuse(400), 7, false],
])('counts a stored session with %s as signed in or not', async (_how, failure, identidad, signedIn) => {
  const identidadActiva = identidad
    ? { id: 7, tipo: 'profesor', tenantId: 1, franquiciaId: 3, centroId: 12, label: '' }
    : null;
  useAuthStore.setState({ accessToken: null, isAuthenticated: false, identidadActiva });
  answers['/mobile/auth/refresh'] = () => (failure ? Promise.reject(failure) : '<html>');
  expect(await auth().checkSession()).toBe(signedIn);
  expect(auth().isAuthenticated).toBe(signedIn);
});

// The store holds user 2. Signing in as 2 keeps identity 7; signing in as 3 runs `logout` first,
// which sets `identidadActiva` to null.
it.each([
  [USER.id, 7],
  [3, undefined],
])('after a sign-in of %s the identity is %s', async (id, identidad) => {
  useAuthStore.setState({
    identidadActiva: { id: 7, tipo: 'profesor', tenantId: 1, franquiciaId: 3, centroId: 12, label: '' },
  });
  answers['/mobile/auth/login'] = () => ({ accessToken: 'x', refreshToken: 'y', user: { ...USER, id } });
  await auth().login({ email: 'a', password: 'b' });
  expect(auth().identidadActiva?.id).toBe(identidad);
});

it('ends the session of whoever was there when somebody else signs in', async () => {
  const left = jest.fn();
  onLogout(left);
  useAuthStore.setState({ isBiometricEnabled: true });
  answers['/mobile/auth/login'] = () => ({ accessToken: 'x', refreshToken: 'y', user: { ...USER, id: 3 } });
  await auth().login({ email: 'a', password: 'b' });
  expect(left).toHaveBeenCalledWith('old');
  expect(auth()).toMatchObject({ user: { id: 3 }, accessToken: 'x', isBiometricEnabled: false });
  // User 3 is in the store by now, so no logout runs and the clean-up stays at one call.
  await auth().login({ email: 'a', password: 'b' });
  expect(left).toHaveBeenCalledTimes(1);
});

it.each([
  ['refused', () => Promise.reject(refuse(401))],
  ['granted', () => ({ accessToken: 'late', refreshToken: 'late' })],
])('ignores a refresh that is %s after somebody else has signed in', async (_how, late) => {
  answers['/mobile/auth/login'] = () => ({
    accessToken: 'hers',
    refreshToken: 'hers',
    user: { ...USER, id: 3 },
  });
  // The person changes while the refresh is being answered. Logout and login each move `holder`
  // on, so it no longer equals what `refreshSession` noted at its start: late tokens are dropped,
  // and a late 401 does not sign the newcomer out.
  answers['/mobile/auth/refresh'] = async () => {
    auth().logout();
    await auth().login({ email: 'a', password: 'b' });
    return late();
  };
  await expect(api.post('/a', {})).rejects.toMatchObject({ sessionFailed: true });
  expect(auth()).toMatchObject({ accessToken: 'hers', refreshToken: 'hers', user: { id: 3 } });
  expect(sent.filter((line) => line.startsWith('/a '))).toEqual(['/a old']);
});

it('stores nothing of an answer that lacks a token', async () => {
  answers['/mobile/auth/login'] = () => ({ accessToken: 'x', refreshToken: '', user: { ...USER, id: 3 } });
  await expect(auth().login({ email: 'a', password: 'b' })).rejects.toThrow(
    'Respuesta de autenticación inválida del servidor',
  );
  // `signIn` validates the answer before it compares users, so the former user is not logged out
  // by an answer that fails.
  expect(auth()).toMatchObject({ user: USER, isLoading: false });
});

it('lays the user of a selected identity over the one it knows', async () => {
  valid = 'old';
  answers['/mobile/auth/select-identidad'] = () => ({
    accessToken: 'x',
    refreshToken: 'y',
    user: { id: 2, email: 'otro@kovri.test', centroId: null, secret: 1 },
  });
  await auth().selectIdentidad(7);
  // The answer wins where both have a field, even with null; `name` stays from the known user, and
  // `secret` does not get through.
  expect(auth().user).toEqual({ id: 2, email: 'otro@kovri.test', name: 'Andrés', centroId: null });
});

it('hands the clean-ups of a logout the token that the session held, once it is gone', async () => {
  const seen: unknown[] = [];
  // `logout` reads the token before it clears the store, but the clean-ups run a microtask later,
  // so the test must yield once before it looks.
  onLogout((token) => seen.push([token, auth().accessToken]));
  auth().logout();
  await null;
  expect(seen).toEqual([['old', null]]);
});

it('knows what goes on after an answer to somebody who has signed out meanwhile, and sends no more of it', async () => {
  const work = async (...paths: string[]) => {
    for (const path of paths) await api.post(path, {}).catch(() => {});
    return worksForFormerPerson();
  };
  answers['/a'] = () => auth().logout();
  expect(await work('/a', '/b', '/c')).toBe(true);
  expect(sent).toEqual(['/a old']);
  await new Promise((resolve) => setTimeout(resolve, 1));
  expect(await work('/b')).toBe(false);
});

it.each([
  ['120', 120_000],
  ['0', 45_000],
  ['-5', 45_000],
  ['Wed, 11 Mar 2026 10:00:00 GMT', 45_000],
  [undefined, 45_000],
])('reads a Retry-After of %s', (header, ms) => expect(retryAfterMs(header)).toBe(ms));

it('asks for no refresh while the platform refuses them', async () => {
  // 429 is not among the statuses that log out, so 'refresh-0' stays, and it is the pause of 120
  // seconds that stops the later refreshes.
  answers['/mobile/auth/refresh'] = () => Promise.reject(refuse(429, { 'retry-after': '120' }));
  await expect(api.get('/a')).rejects.toMatchObject({ status: 429 });
  await expect(refreshSessionOnce()).rejects.toThrow('refresh_rate_limited');
  // Screens show a body's word or the message.
  await expect(api.get('/a')).rejects.toMatchObject({
    sessionFailed: true,
    body: {},
    message: 'Demasiadas peticiones seguidas. Espera un momento.',
  });
  expect(refreshes()).toBe(1);
  // The inner `Date.now()` runs before the spy has a return value, so it still reads the real
  // clock. Time then stands still 121 seconds ahead, just past the pause.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 121_000);
  await expect(api.get('/a')).rejects.toMatchObject({ status: 429 });
  expect(refreshes()).toBe(2);
});
