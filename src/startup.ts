/**
 * What must stand before any screen is drawn, and also when the phone runs the app without screens: background tasks,
 * what areas do at logout, and their rows of the account sheet. An area says so in a `startup.ts` of its own, which
 * travels with the login screen and therefore loads the work itself only when its turn comes:
 *
 *   onLogout(() => import('./store').then(({ stored }) => stored.clear()));
 */
import { Platform } from 'react-native';

import '@/shared/session/useAuthStore';
import '@/shared/push/push';
import { preloadHome } from '@/shared/root/preloadHome';
import { loadStartFonts } from '@/shared/root/useStartFonts';

import '@/features/aula/base/startup';
import '@/features/aula/plan/startup';
import '@/features/vehiculos/startup';
import '@/features/recorrido/startup';
import '@/features/agenda/startup';
import '@/features/profesor/startup';
import '@/features/asistencia/startup';
import '@/features/fichaje/startup';
import '@/features/finanzas/base/startup';

if (Platform.OS === 'web') {
  void loadStartFonts();
  preloadHome();
} else
  requestIdleCallback(async () => {
    const { removeLeftovers } = await import('@/shared/native-safe/files/removeLeftovers');
    await removeLeftovers();
  });
