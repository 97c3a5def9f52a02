/*
 * Tests the presence cycle with fake timers, a mocked location and spies on the api, so the real
 * modules in between run as they are. The cycle keeps its state in module variables that outlive a
 * test, so beforeEach has to bring it back to rest first.
 */
import { AppState, type AppStateStatus } from 'react-native';

import { guardarCompartir, useRecorridoStore } from '@/features/recorrido';
import { api } from '@/shared/api';
import { location } from '@/shared/native-safe/location';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { logoutPresencia, setCompartir, startPresencia, stopPresencia } from './presencia';

jest.mock('@/shared/native-safe/location', () => ({
  location: { available: true, allowed: jest.fn(), current: jest.fn() },
}));

/**
 * Uneven on purpose of the rounding: 43.36234567 is sent as 43.362346 and an accuracy of 12.6 as
 * 13.
 */
const FIX = {
  status: 'done',
  position: { latitude: 43.36234567, longitude: -8.41154321, accuracy: 12.6, timestamp: null },
} as const;

const post = jest.spyOn(api, 'post') as jest.Mock;
const retirar = jest.spyOn(api, 'delete') as jest.Mock;
const oyentes = new Set<(state: AppStateStatus) => void>();
/**
 * The async variant also lets settled promises run on, so pasar() with 0 ms is enough to carry a
 * ping through its awaits.
 */
const pasar = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

/**
 * Plays a change of the app's state to whoever listens now. Listeners that were removed are gone
 * from the set, so a stopped cycle hears nothing.
 */
function laApp(state: AppStateStatus) {
  oyentes.forEach((oyente) => oyente(state));
  return pasar();
}

beforeEach(async () => {
  jest.useFakeTimers();
  // The order counts: logoutPresencia stops the former cycle and may send a withdrawal, so the spy
  // needs its answer before it. Clearing the mocks afterwards keeps that call out of the test's
  // counts.
  retirar.mockResolvedValue({});
  await logoutPresencia(null);
  jest.clearAllMocks();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, oyente) => {
    oyentes.add(oyente);
    return { remove: () => void oyentes.delete(oyente) };
  });
  jest.mocked(location.allowed).mockResolvedValue(true);
  jest.mocked(location.current).mockResolvedValue(FIX);
  post.mockResolvedValue({ desactivado: false });
  guardarCompartir(true);
  useRecorridoStore.setState({ grabacion: null });
  useAuthStore.setState({ user: { email: 'ana@faro.test' } as never });
});

it('sends at once, every half minute in front, and on each return', async () => {
  startPresencia();
  // The second start finds the timer running and returns. One post comes at once and one at 30 s,
  // hence 2.
  startPresencia();
  await pasar(30_000);
  expect(post).toHaveBeenCalledTimes(2);
  expect(post.mock.lastCall[2]).toEqual({
    lat: 43.362346,
    lng: -8.411543,
    precision_m: 13,
    fuente: 'foreground',
  });
  await laApp('background');
  await pasar(90_000);
  expect(post).toHaveBeenCalledTimes(2);
  await laApp('active');
  expect(post).toHaveBeenCalledTimes(3);
});

it('takes no fix without the permission, nor while a route is recorded', async () => {
  jest.mocked(location.allowed).mockResolvedValue(false);
  startPresencia();
  await pasar();
  expect(post).not.toHaveBeenCalled();
  useRecorridoStore.setState({
    grabacion: {
      buffer: [
        [1, 2, 0],
        [3, 4, 5],
      ],
    } as never,
  });
  // The last point of the buffer, [3, 4, 5], is sent although the permission is still refused,
  // since a recorded route is looked at before the location is.
  await pasar(30_000);
  expect(post.mock.lastCall[2]).toEqual({ lat: 3, lng: 4, precision_m: null, fuente: 'clase' });
  expect(location.current).not.toHaveBeenCalled();
});

it('goes on after a failure, and ends when the school does not want it', async () => {
  // The first post fails, the one at 30 s is told desactivado and stops the cycle. Neither the
  // later ticks nor the return to the front add a third.
  post.mockRejectedValueOnce(new Error()).mockResolvedValue({ desactivado: true });
  startPresencia();
  await pasar(120_000);
  await laApp('active');
  expect(post).toHaveBeenCalledTimes(2);
});

// The first two call the ping off through stopPresencia; the third leaves the cycle running and is
// caught by comparing the email before and after the fix.
it.each([
  ['the area is left', stopPresencia],
  ['sharing is switched off', () => setCompartir(false)],
  ['somebody else signs in', () => useAuthStore.setState({ user: { email: 'otro@faro.test' } as never })],
])('drops a fix that comes after %s', async (_caso, entretanto) => {
  let llegar = (_fix: typeof FIX) => {};
  jest.mocked(location.current).mockReturnValue(new Promise((resolve) => (llegar = resolve)));
  startPresencia();
  // The ticks at 30 and 60 s find the first ping still waiting for its fix and return, so the
  // location is asked once.
  await pasar(60_000);
  expect(location.current).toHaveBeenCalledTimes(1);
  await entretanto();
  llegar(FIX);
  await pasar();
  expect(post).not.toHaveBeenCalled();
});

it('withdraws the presence only after the position on its way has arrived', async () => {
  let responder = (_respuesta: object) => {};
  post.mockReturnValue(new Promise((resolve) => (responder = resolve)));
  startPresencia();
  await pasar();
  // Not awaited yet, as it cannot end before responder is called. setCompartir itself does not
  // wait for the ping, so the order checked here rests on postPresencia and deletePresencia.
  const apagado = setCompartir(false);
  await pasar();
  expect(retirar).not.toHaveBeenCalled();
  responder({});
  await apagado;
  expect(retirar).toHaveBeenCalledTimes(1);
});

it('withdraws it at logout, with the former token, when this session was on the map', async () => {
  startPresencia();
  await pasar();
  await logoutPresencia('de-ana');
  // The first logout has already cleared enElMapa, so this one sends nothing and a single call
  // remains.
  await logoutPresencia('de-otro');
  expect(retirar.mock.calls.map(([, , opciones]) => opciones)).toEqual([{ bearer: 'de-ana' }]);
});
