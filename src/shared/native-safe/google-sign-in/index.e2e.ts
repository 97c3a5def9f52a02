/*
 * Answers sign-in from a state held by standIn instead of asking Google: at first available, with
 * every attempt cancelled until the state holds another result.
 */
import { standIn } from '../standIn.e2e';
import type { GoogleResult, GoogleSignIn } from './types';

export type { GoogleUser } from './types';

interface State {
  available: boolean;
  /** What the next sign-in ends in. */
  result: GoogleResult;
}

const device = standIn<State>('google-sign-in', { available: true, result: { status: 'cancelled' } });

export const googleSignIn: GoogleSignIn = {
  isAvailable: async () => device.state.available,
  signIn: async () => device.state.result,
};
