/*
 * Reports no biometrics in a browser and answers no to each prompt.
 */
import type { Biometrics } from './types';

export type { BiometricKind } from './types';

export const biometrics: Biometrics = {
  check: async () => ({ available: false, kinds: [] }),
  authenticate: async () => false,
};
