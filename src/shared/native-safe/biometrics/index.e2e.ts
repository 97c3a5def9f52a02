/*
 * Answers biometric questions from a simulated state, read anew at each call. `authenticate` looks
 * only at `recognises`, so it can succeed while `available` is false.
 */
import { standIn } from '../standIn.e2e';
import type { BiometricKind, Biometrics } from './types';

export type { BiometricKind } from './types';

interface State {
  available: boolean;
  kinds: BiometricKind[];
  /** What comes of the device's prompt. */
  recognises: boolean;
}

const device = standIn<State>('biometrics', { available: false, kinds: [], recognises: true });

export const biometrics: Biometrics = {
  check: async () => device.state,
  authenticate: async () => device.state.recognises,
};
