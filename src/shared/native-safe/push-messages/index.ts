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
} from 'expo-notifications';

import type { PushMessages } from './types';

export type { Channel } from './types';

const isGranted = ({ granted, ios }: NotificationPermissionsStatus) =>
  granted || ios?.status === IosAuthorizationStatus.PROVISIONAL;

/** An iPhone that was sent a message without a service in between shows its fields only in the payload. */
const fieldsOf = ({ content, trigger }: NotificationRequest) => ({
  ...(trigger && 'payload' in trigger ? trigger.payload : null),
  ...content.data,
});

export const pushMessages: PushMessages = {
  allowed: async () => isGranted(await getPermissionsAsync()) || isGranted(await requestPermissionsAsync()),
  async permission() {
    const status = await getPermissionsAsync();
    return { allowed: isGranted(status), canAskAgain: status.canAskAgain };
  },
  deviceToken: async () => (await getDevicePushTokenAsync()).data,
  projectToken: async (projectId) => (await getExpoPushTokenAsync({ projectId })).data,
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
    const tell = ({ notification: { request } }: NotificationResponse) =>
      listener({ id: request.identifier, data: fieldsOf(request) });
    const subscription = addNotificationResponseReceivedListener(tell);
    const last = getLastNotificationResponse();
    if (last) tell(last);
    return () => subscription.remove();
  },
  clearTap: clearLastNotificationResponse,
};
