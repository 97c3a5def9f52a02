/*
 * Translates the outcomes of the native Google sign-in into success, cancel or error, and reports
 * through `isReady` whether that sign-in is available.
 */
import { useEffect, useState } from 'react';

import { type GoogleUser, googleSignIn } from '@/shared/native-safe/google-sign-in';

type GoogleAuthResult =
  { type: 'success'; user: GoogleUser } | { type: 'cancel' } | { type: 'error'; error: string };

async function signInWithGoogle(): Promise<GoogleAuthResult> {
  const result = await googleSignIn.signIn();
  switch (result.status) {
    case 'done':
      return { type: 'success', user: result.user };
    case 'cancelled':
      return { type: 'cancel' };
    case 'busy':
      return { type: 'error', error: 'Sign in already in progress' };
    case 'unavailable':
      return { type: 'error', error: 'Play services not available' };
    case 'failed':
      return { type: 'error', error: result.message };
  }
}

export function useGoogleAuth() {
  const [isReady, setIsReady] = useState(false);
  // `void` makes the effect return undefined; React would take a returned promise for a cleanup
  // function.
  useEffect(() => void googleSignIn.isAvailable().then(setIsReady), []);
  return { isReady, signInWithGoogle };
}
