import { useEffect } from 'react';

import { useAuthStore } from '@/shared/session/useAuthStore';

import { registrarPushToken } from './push';

/** Registers the phone once for each signed-in session, as soon as the session holds a token. */
export function usePushRegistration() {
  const canRegister = useAuthStore((state) => state.isAuthenticated && state.accessToken !== null);
  useEffect(() => {
    if (canRegister) void registrarPushToken();
  }, [canRegister]);
}
