import { appConfig } from '@/shared/native-safe/app-config';
import { type Channel, pushMessages } from '@/shared/native-safe/push-messages';

export const CANAL_ANDROID_MENSAJES = 'mensajes';
export const CANAL_ANDROID_MENSAJES_V2 = 'mensajes_v2';
export const CANAL_ANDROID_MENSAJES_SILENCIO = 'mensajes_silencio';
export const SONIDO_MENSAJE_PUMO = 'mensaje_pumo.wav';

const MENSAJES: Channel = {
  id: CANAL_ANDROID_MENSAJES,
  name: 'Mensajes de alumnos',
  importance: 'max',
  sound: 'default',
  vibration: [0, 250, 250, 250],
};

const SILENCIO: Channel = {
  id: CANAL_ANDROID_MENSAJES_SILENCIO,
  name: 'Mensajes de alumnos (sin sonido)',
  importance: 'default',
  sound: null,
  vibration: null,
};

/** The sound file lies inside the package: an older package with a newer script has none. */
export const binarioConTonoPropio = (runtimeVersion = appConfig.runtimeVersion) =>
  Number.isFinite(Number(runtimeVersion)) && Number(runtimeVersion) >= 5;

/** Makes the channels that the platform's messages name. A phone keeps a channel's first sound: another needs another id. */
export async function asegurarCanalesAndroid(): Promise<void> {
  try {
    if (binarioConTonoPropio()) {
      await pushMessages.createChannel({
        ...MENSAJES,
        id: CANAL_ANDROID_MENSAJES_V2,
        sound: SONIDO_MENSAJE_PUMO,
      });
      await pushMessages.deleteChannel(CANAL_ANDROID_MENSAJES).catch(() => {});
    } else await pushMessages.createChannel(MENSAJES);
    await pushMessages.createChannel(SILENCIO);
  } catch {
    // Without its channel a message still arrives, in the phone's own way.
  }
}
