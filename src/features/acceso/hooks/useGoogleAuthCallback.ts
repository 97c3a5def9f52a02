/*
 * Wraps `useGoogleAuth` with a loading flag and hands the result to the caller's callbacks, also
 * returning the outcome.
 */
import { useState } from 'react';

import { useGoogleAuth } from './useGoogleAuth';

/** Google sign-in for a screen that only wants the token, or a text to show. */
export function useGoogleAuthCallback(
  onToken: (idToken: string) => unknown,
  onError?: (text: string) => void,
) {
  const { isReady, signInWithGoogle } = useGoogleAuth();
  const [isLoading, setIsLoading] = useState(false);

  async function signIn(): Promise<'success' | 'cancel' | 'error'> {
    setIsLoading(true);
    // The flag falls even if the sign-in rejects; the rejection still reaches the caller.
    const result = await signInWithGoogle().finally(() => setIsLoading(false));
    if (result.type === 'error') onError?.(result.error || 'Error de autenticación');
    if (result.type !== 'success') return result.type;
    if (!result.user.idToken) return 'cancel';
    // Not awaited: 'success' means that the token was handed over, not that it was accepted.
    void onToken(result.user.idToken);
    return 'success';
  }

  return { isReady, isLoading, signInWithGoogle: signIn };
}
