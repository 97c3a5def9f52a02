/*
 * Runs the sign-in by password, Google and biometrics for the login screen. Password and Google go
 * through the auth store, biometrics through useBiometrics, and a success replaces the route with
 * the identity selection. Each way has its own busy flag, and the joint one lets the screen lock
 * everything while one is running.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { errorField, isApiError, isRefusal } from '@/shared/api/ApiError';
import { IDENTITY_SELECTION } from '@/shared/navigation/routes';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';

import { useBiometrics } from './useBiometrics';
import { useGoogleAuthCallback } from './useGoogleAuthCallback';

/** Only a refusal says something about the password: without coverage nobody should doubt theirs. */
function textoDeFallo(error: unknown) {
  if (!isApiError(error)) return 'Credenciales incorrectas';
  // The server's own message comes first. Without one, a refusal speaks of the credentials and
  // another API error shows its own text.
  return error.field('message') ?? (isRefusal(error) ? 'Credenciales incorrectas' : error.message);
}

/**
 * Unlike ??, || also passes over an empty message, so the dialog is not left without text.
 */
const textoDeFalloGoogle = (error: unknown) =>
  errorField(error, 'message') ||
  (error instanceof Error && error.message) ||
  'No se pudo iniciar sesión con Google';

/** The three ways into the app. Each fails in words of its own, and every one leads to the choice of a profile. */
export function useAcceso() {
  const router = useRouter();
  const isLoading = useAuthStore((state) => state.isLoading);
  const [googleBusy, setGoogleBusy] = useState(false);
  const [biometricBusy, setBiometricBusy] = useState(false);
  const biometrics = useBiometrics();
  // Replaces instead of pushing, so going back does not return to the login.
  const elegirPerfil = () => router.replace(IDENTITY_SELECTION);

  // Receives the token from the Google hook, not from the button. The dialog is not awaited, so
  // the busy flag clears while it is still open.
  async function entrarConToken(idToken: string) {
    setGoogleBusy(true);
    try {
      await useAuthStore.getState().loginWithGoogle(idToken);
      elegirPerfil();
    } catch (error) {
      void avisarDialogo('Error de autenticación (Backend)', textoDeFalloGoogle(error));
    }
    setGoogleBusy(false);
  }

  // The second callback reports a failure on Google's side, before the app's own server is asked.
  const google = useGoogleAuthCallback(entrarConToken, (text) => {
    setGoogleBusy(false);
    void avisarDialogo('Error Google Sign-In', text);
  });

  return {
    busy: isLoading || googleBusy || biometricBusy,
    isLoading,
    googleBusy,
    googleReady: google.isReady,
    /** What the button of the biometric sign-in says; null where it is not offered. */
    textoBiometria:
      biometrics.isBiometricEnabled && biometrics.isAvailable
        ? `Acceder con ${biometrics.biometricType === 'facial' ? 'Face ID' : 'huella'}`
        : null,

    async entrar(email: string, password: string) {
      // Reads the store at the moment of the press, since the rendered isLoading may be stale when
      // two submits come close together.
      if (useAuthStore.getState().isLoading) return;
      if (!email || !password) return avisarDialogo('Error', 'Por favor, introduce email y contraseña');
      try {
        await useAuthStore.getState().login({ email, password });
        elegirPerfil();
      } catch (error) {
        await avisarDialogo('Error de autenticación', textoDeFallo(error));
      }
    },

    async entrarConGoogle() {
      setGoogleBusy(true);
      // A rejection is turned into a plain result, so the flag below is cleared in that case too.
      const result = await google.signInWithGoogle().catch(() => 'error');
      // After "success" the flag is left to entrarConToken or the error callback, which keeps the
      // button busy while the server answers.
      if (result !== 'success') setGoogleBusy(false);
    },

    async entrarConBiometria() {
      setBiometricBusy(true);
      try {
        // False means the prompt was not passed: the person stays on the login and no error is
        // shown.
        if (await biometrics.loginWithBiometric()) elegirPerfil();
      } catch {
        await avisarDialogo('Error', 'No se pudo autenticar con biometría');
      }
      setBiometricBusy(false);
    },
  };
}
