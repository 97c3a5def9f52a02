/*
 * Offers no Google sign-in in the browser: both calls answer without trying.
 */
import type { GoogleSignIn } from './types';

export type { GoogleUser } from './types';

export const googleSignIn: GoogleSignIn = {
  isAvailable: async () => false,
  signIn: async () => ({ status: 'unavailable' }),
};
