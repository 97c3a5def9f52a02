import { useRootNavigationState, useRouter, useSegments } from 'expo-router';
import { useEffect } from 'react';

import { useSyncStore } from '@/shared/offline/useSyncStore';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { replaceSeguro } from './replaceSeguro';
import { LOGIN } from './routes';

/** The signed-in group can lie below a public screen that a link has opened: only in sight does it lead anywhere. */
export function useGroupReady() {
  const mounted = useRootNavigationState()?.key !== undefined;
  const inSight = useSegments()[0] === '(app)';
  const restored = useAuthStore((state) => state.restored);
  return mounted && inSight && restored;
}

/**
 * Whoever has no session is led to the login screen. A stored session is tested while its screens already stand; the
 * test is made again when the network returns.
 */
export function useSessionGuard() {
  const router = useRouter();
  const ready = useGroupReady();
  const hasToken = useAuthStore((state) => state.accessToken !== null);
  const hasSession = useAuthStore((state) => state.refreshToken !== null);
  const isOnline = useSyncStore((state) => state.isOnline);

  useEffect(() => {
    if (!ready || hasToken) return;
    let over = false;
    void useAuthStore
      .getState()
      .checkSession()
      .then((signedIn) => {
        if (!over && !signedIn) replaceSeguro(router, LOGIN);
      });
    return () => {
      over = true;
    };
  }, [router, ready, hasToken, hasSession, isOnline]);
}

/** For a screen outside the signed-in group that makes no sense without a session. */
export function useNeedsSession() {
  const router = useRouter();
  const lost = useAuthStore((state) => state.restored && state.refreshToken === null);
  useEffect(() => {
    if (lost) replaceSeguro(router, LOGIN);
  }, [router, lost]);
}
