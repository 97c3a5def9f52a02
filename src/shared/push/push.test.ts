/*
 * Checks which channels a runtime version gets, how an arriving message is presented, and in what
 * order a logout and the next registrations do their work. The API and the native module are
 * mocked, and in the last test the mocks write to one list, from which the order is read. Loading
 * `push` already queues a turn and hands `presentar` to `onArrival`, so the mocks must be in place
 * before it.
 */
import { api } from '@/shared/api';
import { appConfig } from '@/shared/native-safe/app-config';
import { pushMessages } from '@/shared/native-safe/push-messages';

import { asegurarCanalesAndroid } from './canales';
import { desregistrarPushToken, presentar, registrarPushToken } from './push';

jest.mock('@/shared/api', () => ({ api: { post: jest.fn(), delete: jest.fn() } }));
jest.mock('@/shared/native-safe/push-messages', () => ({
  pushMessages: {
    createChannel: jest.fn(),
    deleteChannel: jest.fn(async () => {}),
    onArrival: jest.fn(),
    allowed: async () => true,
    // With this answer the fallback to `projectToken` is never reached, so the mock does without
    // it.
    deviceToken: async () => 'token',
    giveUpToken: jest.fn(),
  },
}));

it.each([
  ['5', ['mensajes_v2', 'mensaje_pumo.wav'], ['mensajes']],
  ['4', ['mensajes', 'default'], []],
  [undefined, ['mensajes', 'default'], []],
])('makes the channels of runtime version %s', async (runtimeVersion, channel, deleted) => {
  // Calls add up from case to case unless cleared; `deleteChannel` keeps its async implementation.
  jest.mocked(pushMessages.createChannel).mockClear();
  jest.mocked(pushMessages.deleteChannel).mockClear();
  appConfig.runtimeVersion = runtimeVersion;
  await asegurarCanalesAndroid();
  const made = jest.mocked(pushMessages.createChannel).mock.calls.map(([{ id, sound }]) => [id, sound]);
  expect(made).toEqual([channel, ['mensajes_silencio', null]]);
  expect(jest.mocked(pushMessages.deleteChannel).mock.calls.flat()).toEqual(deleted);
});

it.each([
  [{ tipo: 'mensaje_alumno' }, { sound: true, badge: true }],
  [
    { tipo: 'clase_estado', silencio: true },
    { sound: false, badge: true },
  ],
  [
    { tipo: 'mensaje_alumno', silencio: 'true' },
    { sound: false, badge: true },
  ],
  [{ tipo: 'solicitud_resuelta' }, { sound: false, badge: false }],
  [{}, { sound: false, badge: false }],
])('presents %j', (data, shown) => expect(presentar(data)).toEqual(shown));

it('gives up the token of who has left, though the platform is silent, and at the latest before the next one registers', async () => {
  jest.useFakeTimers();
  const done: string[] = [];
  // Never settles, so the queue gets past the logout only through its limit of 30 s for a turn.
  jest.mocked(api.delete).mockImplementation(() => new Promise(() => done.push('removal')));
  jest.mocked(api.post).mockImplementation(async () => void done.push('registration') as never);
  jest.mocked(pushMessages.giveUpToken).mockImplementation(async () => void done.push('given up'));
  jest.mocked(pushMessages.giveUpToken).mockImplementationOnce(async () => {
    done.push('no network');
    throw new Error('SERVICE_NOT_AVAILABLE');
  });
  void desregistrarPushToken('hers');
  const registered = registrarPushToken();
  // Goes beyond those 30 s. The failed try has left the former token marked, so the registration's
  // turn gives it up before it posts.
  await jest.advanceTimersByTimeAsync(40_000);
  await registered;
  // The mark is gone by now, so this adds one more 'registration' and no second 'given up'.
  await registrarPushToken();
  expect(done).toEqual(['removal', 'no network', 'given up', 'registration', 'registration']);
});
