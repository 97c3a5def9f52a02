/*
 * Registers an account from a Google token or from an e-mail and password, both through crear.
 * That function holds busy while the registration is pending, then calls onCreada or shows a
 * dialog with the reason, worded by the function each route passes in. Incomplete input stops in
 * conEmail before any request.
 */
import { useState } from 'react';

import { useGoogleAuthCallback } from '@/features/acceso';
import { errorField } from '@/shared/api/ApiError';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';

import { friendlyError, REINTENTA } from '../../rules/registro';

const MINIMO_CONTRASENA = 8;

/**
 * An empty message is nothing to show, so || passes it over for REINTENTA, where ?? would have
 * kept it.
 */
const errorDeGoogle = (fallo: Error) => errorField(fallo, 'message') ?? (fallo.message || REINTENTA);

/** Creates a student's account, by e-mail or by Google, and signs them in. */
export function useCrearCuenta(onCreada: () => void) {
  // No mutation: signing in clears the query cache.
  const [busy, setBusy] = useState(false);

  async function crear(registro: Promise<unknown>, motivo: (fallo: Error) => string) {
    setBusy(true);
    await registro.then(onCreada, (fallo) => void avisarDialogo('No se pudo crear la cuenta', motivo(fallo)));
    setBusy(false);
  }

  const google = useGoogleAuthCallback(
    (idToken) => crear(useAuthStore.getState().registerWithGoogle(idToken), errorDeGoogle),
    (texto) => void avisarDialogo('Error con Google', texto),
  );

  function conEmail(email: string, password: string) {
    const { register, isLoading } = useAuthStore.getState();
    if (isLoading) return;
    // An address of blanks fails once trimmed. The password is counted as typed: 7 characters are
    // refused, 8 go through.
    if (email.trim() && password.length >= MINIMO_CONTRASENA)
      return crear(register(email.trim(), password), friendlyError);
    return avisarDialogo(
      'Datos incompletos',
      'Introduce un email válido y una contraseña de al menos 8 caracteres.',
    );
  }

  return { busy, google, conEmail };
}
