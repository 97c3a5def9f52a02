import { appConfig } from '@/shared/native-safe/app-config';
import { pushMessages } from '@/shared/native-safe/push-messages';

import { asegurarCanalesAndroid } from './canales';
import { presentar } from './push';

jest.mock('@/shared/native-safe/push-messages', () => ({
  pushMessages: { createChannel: jest.fn(), deleteChannel: jest.fn(async () => {}), onArrival: jest.fn() },
}));

it.each([
  ['5', ['mensajes_v2', 'mensaje_pumo.wav'], ['mensajes']],
  ['4', ['mensajes', 'default'], []],
  [undefined, ['mensajes', 'default'], []],
])('makes the channels of runtime version %s', async (runtimeVersion, channel, deleted) => {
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
