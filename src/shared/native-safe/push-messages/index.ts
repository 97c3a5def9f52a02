import {
  addNotificationResponseReceivedListener,
  AndroidImportance,
  AndroidNotificationVisibility,
  clearLastNotificationResponse,
  deleteNotificationChannelAsync,
  getDevicePushTokenAsync,
  getExpoPushTokenAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  IosAuthorizationStatus,
  type NotificationRequest,
  type NotificationPermissionsStatus,
  type NotificationResponse,
  requestPermissionsAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
  unregisterForNotificationsAsync,
} from 'expo-notifications';

import { openKeyValue } from '@/shared/native-safe/key-value';

import type { PushMessages } from './types';

export type { Channel } from './types';

const isGranted = ({ granted, ios }: NotificationPermissionsStatus) =>
  granted || ios?.status === IosAuthorizationStatus.PROVISIONAL;

/** An iPhone that was sent a message without a service in between shows its fields only in the payload. */
const fieldsOf = ({ content, trigger }: NotificationRequest) => ({
  ...(trigger && 'payload' in trigger ? trigger.payload : null),
  ...content.data,
});

/**
 * Android tells again of the tap that once started the app: when it brings back an app that it had ended, and after
 * the script restarts. The last taps that were cleared are therefore kept on the device.
 */
const taps = openKeyValue('push-taps');
const cleared = () => taps.read('cleared')?.split('\n') ?? [];
const CLEARED_KEPT = 50;
let lastTold: string | null = null;

/** A message that replaces another has its identifier. */
const keyOf = ({ notification: { request, date } }: NotificationResponse) => `${request.identifier} ${date}`;

export const pushMessages: PushMessages = {
  allowed: async () => isGranted(await getPermissionsAsync()) || isGranted(await requestPermissionsAsync()),
  async permission() {
    const status = await getPermissionsAsync();
    return { allowed: isGranted(status), canAskAgain: status.canAskAgain };
  },
  deviceToken: async () => (await getDevicePushTokenAsync()).data,
  projectToken: async (projectId) => (await getExpoPushTokenAsync({ projectId })).data,
  giveUpToken: async () => void (await unregisterForNotificationsAsync()),
  async createChannel({ id, name, importance, sound, vibration }) {
    await setNotificationChannelAsync(id, {
      name,
      importance: importance === 'max' ? AndroidImportance.MAX : AndroidImportance.DEFAULT,
      sound,
      enableVibrate: vibration !== null,
      vibrationPattern: vibration,
      lockscreenVisibility: AndroidNotificationVisibility.PUBLIC,
    });
  },
  deleteChannel: deleteNotificationChannelAsync,
  onArrival(present) {
    setNotificationHandler({
      async handleNotification({ request }) {
        const { sound, badge } = present(fieldsOf(request));
        return {
          shouldShowBanner: true,
          shouldShowList: true,
          shouldPlaySound: sound,
          shouldSetBadge: badge,
        };
      },
    });
  },
  onTap(listener) {
    function tell(response: NotificationResponse) {
      const tap = keyOf(response);
      if (cleared().includes(tap)) return;
      lastTold = tap;
      const { request } = response.notification;
      listener({ id: request.identifier, data: fieldsOf(request) });
    }
    const subscription = addNotificationResponseReceivedListener(tell);
    const last = getLastNotificationResponse();
    if (last) tell(last);
    return () => subscription.remove();
  },
  clearTap() {
    // Nobody may have listened yet.
    const last = getLastNotificationResponse();
    clearLastNotificationResponse();
    const tap = last ? keyOf(last) : lastTold;
    if (tap) taps.write('cleared', [tap, ...cleared()].slice(0, CLEARED_KEPT).join('\n'));
  },
};
