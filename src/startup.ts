/**
 * What must stand before any screen is drawn, and also when the phone runs the app without screens: background tasks,
 * and what areas do at logout. An area that is not open yet loads only when its turn comes:
 *
 *   onLogout(() => import('@/features/area').then((area) => area.forget()));
 */
import { Platform } from 'react-native';

import '@/shared/session/useAuthStore';
import '@/shared/push/push';

if (Platform.OS !== 'web')
  requestIdleCallback(async () => {
    const { removeLeftovers } = await import('@/shared/native-safe/files/removeLeftovers');
    await removeLeftovers();
  });
