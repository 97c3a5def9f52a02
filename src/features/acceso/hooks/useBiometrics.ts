/*
 * Checks what biometrics the device offers and renews the session with them. The steps depend on
 * their order: the feature must be enabled, the prompt passed, and only then is the stored refresh
 * token read and exchanged. The new tokens go into the auth store, where the rest of the app finds
 * them.
 */
import { useEffect, useState } from 'react';

import { api } from '@/shared/api';
import { type BiometricKind, biometrics } from '@/shared/native-safe/biometrics';
import { secureStore } from '@/shared/native-safe/secure-store';
import { validateAuthTokens } from '@/shared/session/records';
import { useAuthStore } from '@/shared/session/useAuthStore';

const LABELS = { facial: 'Face ID', fingerprint: 'Touch ID' };

/**
 * Logs only the message, not the whole error object with whatever else it carries.
 */
const log = (what: string, error: unknown) =>
  console.warn(what, error instanceof Error ? error.message : String(error));

/**
 * The reply goes through validateAuthTokens before it touches the store. Failures are logged and
 * thrown again, so the caller can tell the person.
 */
async function renewWithOwnersCopy() {
  try {
    const refreshToken = await secureStore.read('biometric_refresh', { ownerOnly: true });
    if (!refreshToken) throw new Error('No biometric token stored');
    const { data } = await api.post('/mobile/auth/refresh', { refreshToken });
    const tokens = validateAuthTokens(data);
    useAuthStore.getState().setTokens(tokens.accessToken, tokens.refreshToken);
  } catch (error) {
    log('Biometric login error:', error);
    throw error;
  }
}

/** Signing in with the copy of the session that only the device's owner can read. */
export function useBiometrics() {
  const isBiometricEnabled = useAuthStore((state) => state.isBiometricEnabled);
  const [isAvailable, setIsAvailable] = useState(false);
  const [biometricType, setBiometricType] = useState<BiometricKind | null>(null);
  const [isLoading, setIsLoading] = useState(true);

  // Runs once per mount. If the check fails, isAvailable stays false, and authenticate then gives
  // false without a prompt.
  useEffect(() => {
    biometrics
      .check()
      .then(({ available, kinds }) => {
        setIsAvailable(available);
        // The face wins when there are several: ["fingerprint", "facial"] gives "facial". An empty
        // list gives null.
        setBiometricType(kinds.includes('facial') ? 'facial' : (kinds[0] ?? null));
      })
      .catch((error: unknown) => log('Error checking biometrics:', error))
      .finally(() => setIsLoading(false));
  }, []);

  // Does not reject: an unavailable sensor, a prompt that was not passed and an error all end in
  // false.
  async function authenticate() {
    if (!isAvailable) return false;
    try {
      return await biometrics.authenticate({
        text: 'Accede a KOVRI',
        fallback: 'Usar contrasena',
        cancel: 'Cancelar',
      });
    } catch (error) {
      log('Biometric authentication error:', error);
      return false;
    }
  }

  /** Gives false when the device's prompt was not passed; rejects when the session cannot be renewed. */
  async function loginWithBiometric() {
    // Thrown rather than returned as false, which callers read as a prompt that was not passed.
    if (!isBiometricEnabled) throw new Error('Biometric login not enabled');
    if (!(await authenticate())) return false;
    await renewWithOwnersCopy();
    return true;
  }

  return {
    isAvailable,
    biometricType,
    isLoading,
    isBiometricEnabled,
    authenticate,
    loginWithBiometric,
    // Falls back to the general word while the check is pending, or when it found no kind.
    getBiometricLabel: () => (biometricType ? LABELS[biometricType] : 'Biometria'),
  };
}
