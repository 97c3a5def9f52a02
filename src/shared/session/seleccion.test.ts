/*
 * Drives the real store and API client over a mocked transport to see what is sent while a change
 * of identity is still owed to the platform. `selection` decides how the platform takes a
 * selection, and `sent` records each request in order. The access token in a selection's answer is
 * the identity's own id, so '/a as 2' means that the request left with the tokens of identity 2.
 */
import { api } from '@/shared/api';
import { ApiError } from '@/shared/api/ApiError';
import { send, type WireRequest } from '@/shared/api/transport';

import { elegirIdentidad, onIdentidadRechazada, useAuthStore } from './useAuthStore';

jest.mock('@/shared/api/transport');

const SELECT = '/mobile/auth/select-identidad';
const identidad = (id: number) => ({
  id,
  tipo: 'admin',
  tenantId: 1,
  franquiciaId: null,
  centroId: id,
  label: '',
});
const active = () => useAuthStore.getState().identidadActiva?.id;

let selection: (id: number) => void | Promise<void>;
let sent: string[];

beforeEach(() => {
  sent = [];
  selection = () => {};
  jest.mocked(send).mockImplementation(async (request: WireRequest) => {
    const path = request.url.slice(api.baseUrl.length);
    const bearer = request.headers.Authorization?.replace('Bearer ', '') ?? 'nobody';
    if (path !== SELECT) {
      sent.push(`${path} as ${bearer}`);
      return { status: 200, headers: {}, data: null };
    }
    const id = JSON.parse(request.body as string).identidadId as number;
    sent.push(`select ${id}`);
    await selection(id);
    const data = { accessToken: `${id}`, refreshToken: 'r', user: { id: 5, email: 'a@kovri.test' } };
    return { status: 200, headers: {}, data };
  });
  // `setState` merges, so whatever it does not name below stays as `logout` has left it.
  useAuthStore.getState().logout();
  useAuthStore.setState({
    user: { id: 5, email: 'a@kovri.test' },
    accessToken: '1',
    refreshToken: 'r',
    isAuthenticated: true,
    identidadActiva: identidad(1),
    identidadAceptada: identidad(1),
  });
});

/**
 * Null makes an error without a response, as when there is no coverage.
 */
const fail = (status: number | null) => () => {
  throw new ApiError('x', status ? { status, headers: {}, body: null } : null);
};

it('holds requests back until the platform knows the new identity', async () => {
  elegirIdentidad(identidad(2));
  // Both wait for the same selection, so 'select 2' is sent once; '/c' finds nothing owed any
  // more.
  await Promise.all([api.post('/a', {}), api.get('/b')]);
  await api.get('/c');
  expect(sent).toEqual(['select 2', '/a as 2', '/b as 2', '/c as 2']);
});

// None of these counts as a refusal: the choice stays active and owed, '/a' is never sent, and
// '/b' starts with a second 'select 2'.
it.each([null, 500, 429, 408])('keeps the choice after %s, and tells the platform again', async (status) => {
  selection = fail(status);
  elegirIdentidad(identidad(2));
  await expect(api.post('/a', {})).rejects.toMatchObject({ noConnection: true, sessionFailed: true });
  selection = () => {};
  await api.get('/b');
  expect([active(), sent]).toEqual([2, ['select 2', 'select 2', '/b as 2']]);
});

it('lists the identities of a person whose own the platform cannot select', async () => {
  selection = fail(500);
  elegirIdentidad(identidad(2));
  await expect(api.get('/a')).rejects.toMatchObject({ sessionFailed: true });
  // Goes out without waiting for the selection, still with the token of identity 1. Otherwise a
  // person whose selection keeps failing could not get the list to choose another.
  await api.get('/mobile/identidades/mis');
  expect(sent).toEqual(['select 2', '/mobile/identidades/mis as 1']);
});

it('returns to the former identity when the platform refuses the new one', async () => {
  const told = jest.fn();
  const stop = onIdentidadRechazada(told);
  // A 403 is a refusal, so the accepted identity 1 becomes active again and nothing is owed. '/a'
  // was asked for as identity 2 and fails; '/b' goes out with no further selection.
  selection = fail(403);
  elegirIdentidad(identidad(2));
  await expect(api.post('/a', {})).rejects.toMatchObject({ sessionFailed: true });
  await api.get('/b');
  stop();
  expect([active(), told.mock.calls.length, sent]).toEqual([1, 1, ['select 2', '/b as 1']]);
});

it('selects one after another, and sends nothing of an identity that was left meanwhile', async () => {
  elegirIdentidad(identidad(2));
  // Identity 3 is chosen while the selection of 2 is under way. That one still succeeds, but 2 is
  // no longer active, so the loop goes on to select 3, and '/a', asked for as 2, is given up.
  selection = () => {
    if (active() === 2) elegirIdentidad(identidad(3));
  };
  await expect(api.post('/a', {})).rejects.toMatchObject({ sessionFailed: true });
  await api.get('/b');
  expect([active(), sent]).toEqual([3, ['select 2', 'select 3', '/b as 3']]);
});

it('selects an identity that outlives a sign-in again, before anything else', async () => {
  const data = { accessToken: 'none', refreshToken: 'r', user: { id: 5, email: 'a@kovri.test' } };
  // Answers the login alone and bypasses the usual mock, so the login does not appear in `sent`.
  // Its token belongs to no identity, hence the 'select 1' before '/a'.
  jest.mocked(send).mockResolvedValueOnce({ status: 200, headers: {}, data });
  await useAuthStore.getState().login({ email: 'a@kovri.test', password: 'b' });
  await api.post('/a', {});
  expect(sent).toEqual(['select 1', '/a as 1']);
});
