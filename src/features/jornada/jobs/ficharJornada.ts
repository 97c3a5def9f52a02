/*
 * Carries one tap on the clock button from the queue to the user: it submits the event, shows a
 * toast with the outcome and then brings the local state in line with the server's answer.
 */
import { isApiError } from '@/shared/api/ApiError';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { showToast } from '@/shared/ui/feedback/showToast';

import { releerJornada } from '../queries';
import { avisoFichaje } from '../rules/avisoFichaje';
import { useJornadaStore } from '../store';
import { colaJornada } from './colaJornada';
import type { EventoJornada } from '../services/jornada';

/** Saves a tap, sends it unless an earlier one still waits, and says what became of it. */
export async function ficharJornada(toque: Omit<EventoJornada, 'online'>) {
  const ownerEmail = useAuthStore.getState().user?.email;
  if (!ownerEmail) return;
  // Stored as offline; the queue's `send` sets `online` itself, true only on the first try.
  const evento = { ...toque, online: false };
  const resultado = await colaJornada.submit({ evento, ownerEmail, retries: 0, enqueuedAt: Date.now() });
  showToast(...avisoFichaje(evento.tipo, resultado));

  const rechazo = resultado.type === 'refused' && isApiError(resultado.error) ? resultado.error.status : null;
  // Saves the refusal as this account's verdict, which makes `useJornadaGate` answer false.
  if (rechazo === 403) useJornadaStore.getState().setSujeto(ownerEmail, false);
  // On a first try a 409 comes back as refused, not as sent. The day on the server then differs
  // from what the phone assumed, so it is read again.
  if (resultado.type === 'sent' || rechazo === 409) await releerJornada();
}
