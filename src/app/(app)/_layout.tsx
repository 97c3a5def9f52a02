/*
 * Frames the signed-in area: session and identity guards, push registration, one stack of screens
 * and a host for toasts. The stack is built from appScreens, whose keys must match the route
 * names. Beside it sit the lazy flushers, chosen by edition and by whether somebody is signed in.
 */
import { Stack } from 'expo-router';

import { FLAVOR } from '@/shared/edition/running';
import { appScreens } from '@/shared/navigation/appScreens';
import { headerLeft } from '@/shared/navigation/headerLeft';
import { useIdentityGuard } from '@/shared/navigation/useIdentityGuard';
import { useSessionGuard } from '@/shared/navigation/useSessionGuard';
import { usePushRegistration } from '@/shared/push/usePushRegistration';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { lazyComponent } from '@/shared/ui/basics/lazyComponent';
import { ToastHost } from '@/shared/ui/feedback/ToastHost';

// The flushers send what waits on the phone, whichever screen is open. They load once somebody is signed in.
const EnvioListas = lazyComponent(() => import('@/features/asistencia/screens/EnvioListas'), 'EnvioListas');
const EnvioFichajes = lazyComponent(
  () => import('@/features/fichaje/screens/EnvioFichajes'),
  'EnvioFichajes',
);
const EnvioJornada = lazyComponent(() => import('@/features/jornada/screens/EnvioJornada'), 'EnvioJornada');
/**
 * "umbrella" mounts all three flushers, "pro" only EnvioFichajes and EnvioJornada, and another
 * flavor none.
 */
const CLOCKS = FLAVOR === 'umbrella' || FLAVOR === 'pro';

export default function AppLayout() {
  useSessionGuard();
  useIdentityGuard();
  usePushRegistration();
  // Selecting a boolean keeps the layout from rendering again when the user's data changes but
  // somebody is still signed in.
  const signedIn = useAuthStore((state) => state.user !== null);
  return (
    <>
      <Stack screenOptions={{ headerLeft }}>
        {Object.entries(appScreens).map(([name, options]) => (
          <Stack.Screen key={name} name={name} options={options} />
        ))}
      </Stack>
      {signedIn && FLAVOR === 'umbrella' ? <EnvioListas /> : null}
      {signedIn && CLOCKS ? <EnvioFichajes /> : null}
      {signedIn && CLOCKS ? <EnvioJornada /> : null}
      <ToastHost />
    </>
  );
}
