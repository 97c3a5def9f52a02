import { Platform } from 'react-native';

import { api } from '@/shared/api';
import { conTimeout } from '@/shared/api/conTimeout';
import { appConfig } from '@/shared/native-safe/app-config';
import { pushMessages } from '@/shared/native-safe/push-messages';
import { onLogout } from '@/shared/session/logoutCleanups';
import { createMmkvStorage } from '@/shared/storage/mmkv';

import { asegurarCanalesAndroid } from './canales';

const MENSAJES = ['mensaje_alumno', 'clase_estado'];

/**
 * Every message that arrives while the app is in front is shown; only what people write sounds. Android hands over each
 * field of a message as a text.
 */
export function presentar({ tipo, silencio }: Record<string, unknown>) {
  const esMensaje = MENSAJES.includes(String(tipo));
  return { sound: esMensaje && String(silencio) !== 'true', badge: esMensaje };
}

function resolveProjectId() {
  const { eas } = appConfig.extra as { eas?: { projectId?: string } };
  return eas?.projectId;
}

async function obtenerTokenPush(): Promise<{ token: string; tipo: 'fcm' | 'expo' } | null> {
  const own = await pushMessages.deviceToken().catch(() => null);
  if (own) return { token: own, tipo: 'fcm' };
  const projectId = resolveProjectId();
  const token = projectId && (await pushMessages.projectToken(projectId).catch(() => null));
  return token ? { token, tipo: 'expo' } : null;
}

/** Long enough for a request. A phone without coverage may never say which token it has. */
const LONGEST_TURN = 30_000;

let last: Promise<unknown> = Promise.resolve();

/** One after another: the removal of who has just left must not overtake the registration of who comes next. */
function inTurn(work: () => Promise<unknown>): Promise<void> {
  const done = last.then(work).then(
    () => {},
    () => {},
  );
  last = last.then(() => conTimeout(done, LONGEST_TURN));
  return done;
}

const storage = createMmkvStorage();
const TOKEN_OF_FORMER = 'push-token-anterior';

/**
 * Without coverage the platform goes on writing to the token of who has left, and the phone shows it to whoever holds it:
 * so the phone gives that token up. What fails is tried again at the next start, and before anybody registers.
 */
async function giveUpFormerToken() {
  if (!storage.getItem(TOKEN_OF_FORMER)) return;
  await pushMessages.giveUpToken();
  storage.removeItem(TOKEN_OF_FORMER);
}

/** Registers the phone for the messages of the signed-in person. Says nothing when it cannot. */
export const registrarPushToken = () =>
  inTurn(async () => {
    await giveUpFormerToken().catch(() => {});
    await asegurarCanalesAndroid();
    const push = (await pushMessages.allowed()) && (await obtenerTokenPush());
    if (push) await api.post('/mobile/push-tokens', { ...push, platform: Platform.OS });
  });

/** Takes the phone off the platform's list, in the name of whoever held the access token, and gives its own up. */
export function desregistrarPushToken(accessToken: string | null) {
  storage.setItem(TOKEN_OF_FORMER, true);
  return inTurn(async () => {
    const push = await conTimeout(obtenerTokenPush(), 10_000);
    const removal =
      push && push !== 'timeout'
        ? api.delete('/mobile/push-tokens', { token: push.token }, { bearer: accessToken, timeout: 10_000 })
        : null;
    await Promise.allSettled([removal, giveUpFormerToken()]);
  });
}

onLogout(desregistrarPushToken);
void inTurn(giveUpFormerToken);
// A tap that no screen has taken up was this person's: it must not lead the next one into their messages.
onLogout(() => pushMessages.clearTap());
try {
  pushMessages.onArrival(presentar);
} catch {
  // The phone then shows messages in its own way.
}
