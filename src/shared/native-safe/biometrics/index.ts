/*
 * Asks the phone's own authentication: `check` tells whether it can be used and by what, and
 * `authenticate` shows the prompt and reduces its result to yes or no.
 */
import {
  authenticateAsync,
  AuthenticationType,
  hasHardwareAsync,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';

import type { BiometricKind, Biometrics } from './types';

export type { BiometricKind } from './types';

const KINDS: Partial<Record<AuthenticationType, BiometricKind>> = {
  [AuthenticationType.FACIAL_RECOGNITION]: 'facial',
  [AuthenticationType.FINGERPRINT]: 'fingerprint',
};

export const biometrics: Biometrics = {
  async check() {
    if (!(await hasHardwareAsync()) || !(await isEnrolledAsync())) return { available: false, kinds: [] };
    const types = await supportedAuthenticationTypesAsync();
    // A type without an entry in `KINDS`, such as iris, is dropped, so `available` can be true
    // with an empty list.
    return { available: true, kinds: types.flatMap((type) => KINDS[type] ?? []) };
  },
  async authenticate({ text, cancel, fallback }) {
    const { success } = await authenticateAsync({
      promptMessage: text,
      cancelLabel: cancel,
      fallbackLabel: fallback,
      disableDeviceFallback: false,
    });
    return success;
  },
};
