/** @jest-environment node */
import { request } from 'node:http';

import { Platform } from './platform';

const platform = new Platform();
// One server on a free port serves all the tests, so the `reset` before each must clear the
// faults, sessions, requests and lost reach that the last one left.
beforeAll(() => platform.listen());
beforeEach(() => platform.reset());
afterAll(() => platform.close());

/** Sends a request and gives its status and answer, or "dropped". */
function send(method: string, path: string, body?: unknown, headers: Record<string, string> = {}) {
  // A connection that fails resolves to "dropped" instead of rejecting, so a test compares it like
  // any answer.
  return new Promise<[number, any] | 'dropped'>((resolve) => {
    // A string goes out as it is, which lets a case send broken JSON; `false` becomes "false", and
    // without a body there is no content type either.
    const text = typeof body === 'string' ? body : JSON.stringify(body);
    const type = text && { 'content-type': 'application/json' };
    const call = request(platform.origin + path, { method, headers: { ...type, ...headers } }, (response) => {
      let answer = '';
      response.on('data', (chunk) => (answer += chunk));
      response.on('end', () => resolve([response.statusCode!, answer && JSON.parse(answer)]));
    });
    call.on('error', () => resolve('dropped'));
    call.end(text);
  });
}

const LOGIN = { email: 'profesor@kovri.test', password: 'kovri', tenantId: 1 };
const login = () => send('POST', '/api/mobile/auth/login', LOGIN);

// The platform judges the body before it looks for a route, so the form sent to "/api/x" gets 400
// and not 404.
it.each([
  ['a call without a bearer', 401, 'GET', '/api/mobile/identidades/mis', undefined, {}],
  ['an unknown route', 404, 'GET', '/api/mobile/nada', undefined, {}],
  ['a broken path', 400, 'GET', '/api/%E0%A4%A', undefined, {}],
  ['a broken body', 400, 'POST', '/api/mobile/auth/login', '{"email":', {}],
  ['a body of no type', 400, 'POST', '/api/mobile/auth/login', LOGIN, { 'content-type': 'text/plain' }],
  ['a form without its boundary', 400, 'POST', '/api/x', 'a', { 'content-type': 'multipart/form-data' }],
])('refuses %s', async (_, status, method, path, body, headers) => {
  expect(await send(method, path, body, headers)).toEqual([status, expect.anything()]);
});

it('answers as a developer told it, as often as asked, and then as always', async () => {
  const fault = {
    path: '/mobile/auth/:way',
    times: 1,
    answer: { status: 503, body: { error: 'mantenimiento' } },
  };
  await send('POST', '/_switches/faults', fault);
  expect(await login()).toEqual([503, { error: 'mantenimiento' }]);
  expect(await login()).toEqual([200, expect.objectContaining({ accessToken: expect.any(String) })]);
  // The misspelt key alone earns the 400: a fault is parsed as a strict object.
  expect(await send('POST', '/_switches/faults', { ...fault, tiems: 2 })).toEqual([400, expect.anything()]);
});

it('drops a request before or after doing what it asks, and remembers both', async () => {
  const [, { accessToken }] = (await login()) as [number, { accessToken: string }];
  const authorization = `Bearer ${accessToken}`;
  const choose = () =>
    send('POST', '/api/mobile/auth/select-identidad', { identidadId: 102 }, { authorization });
  // Spied on after the login, so that login is not counted; the real `open` still runs.
  const opened = jest.spyOn(platform.sessions, 'open');
  // Both faults match the same path and the oldest is taken first. It is gone after one request,
  // so the first choice meets "request" and the second "answer".
  await send('POST', '/_switches/faults', {
    path: '/mobile/auth/select-identidad',
    times: 1,
    drop: 'request',
  });
  await send('POST', '/_switches/faults', {
    path: '/mobile/auth/select-identidad',
    times: 1,
    drop: 'answer',
  });
  expect([await choose(), opened.mock.calls.length]).toEqual(['dropped', 0]);
  expect([await choose(), opened.mock.calls.length]).toEqual(['dropped', 1]);
  const [, requests] = await send('GET', '/_switches/requests');
  // Switch calls are answered before anything is remembered, so they are not listed. Status stays
  // 0 even where the session was opened, because the connection was dropped before it was set.
  expect(requests.map((one: { path: string; status: number }) => [one.path, one.status])).toEqual([
    ['/mobile/auth/login', 200],
    ['/mobile/auth/select-identidad', 0],
    ['/mobile/auth/select-identidad', 0],
  ]);
});

it('does nothing more for a request that a reset overtook', async () => {
  platform.fault({ path: '/mobile/auth/login', wait: 50 });
  const late = login();
  // Once the request is remembered, its fault and the platform's age are already taken, so the
  // reset finds it waiting. A reset before that would remove the fault, and the login would be
  // answered.
  while (platform.requests.length === 0) await new Promise((resolve) => setImmediate(resolve));
  platform.reset();
  expect(await late).toBe('dropped');
});

it('is out of reach until told otherwise', async () => {
  // Switches are served even while out of reach, or nothing could turn it back on from here.
  await send('POST', '/_switches/reach', false);
  expect(await login()).toBe('dropped');
  await send('POST', '/_switches/reach', true);
  expect(await login()).toEqual([200, expect.anything()]);
});

it('takes a refresh token until the one it bought is used', async () => {
  const refresh = async (refreshToken: string) => {
    const [status, tokens] = (await send('POST', '/api/mobile/auth/refresh', { refreshToken })) as [
      number,
      any,
    ];
    return { status, ...tokens } as { status: number; accessToken: string; refreshToken: string };
  };
  const first = (await login())[1] as { refreshToken: string };
  // The answer is ignored as if it were lost; no token of the new pair is used, so the first one
  // can buy again.
  await refresh(first.refreshToken);
  const second = await refresh(first.refreshToken);
  expect(second.status).toBe(200);
  const authorization = `Bearer ${second.accessToken}`;
  // Using this access token spends the refresh token that bought its pair, hence the 401 for the
  // first one below.
  expect(await send('GET', '/api/mobile/identidades/mis', undefined, { authorization })).toContain(200);
  expect((await refresh(first.refreshToken)).status).toBe(401);
  expect((await refresh(second.refreshToken)).status).toBe(200);
});
