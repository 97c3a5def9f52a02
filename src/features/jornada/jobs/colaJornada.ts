import { isApiError } from '@/shared/api/ApiError';
import { fechaNumerica } from '@/shared/format/calendario';
import { createQueue } from '@/shared/offline/createQueue';
import { ownerIsSignedIn } from '@/shared/offline/ownership';
import { resultOf } from '@/shared/offline/result';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { anotarEnJornada, releerJornada } from '../queries';
import { hhmmDesdeIso } from '../rules/tiempo';
import { type EventoJornadaPendiente, jornadaGuardada, useJornadaStore } from '../store';
import { postEventoJornada } from '../services/jornada';

/** The taps on the clock button, live ones too: an exit that overtook its entry would leave the day open. */
export const colaJornada = createQueue({
  store: useJornadaStore,
  stored: jornadaGuardada,
  read: (state) => state.pendingEventos,
  write: (pendingEventos: EventoJornadaPendiente[]) => ({ pendingEventos }),
  id: ({ evento }) => evento.clientUuid,
  // A change of profile must not hold up the account's lane; only a student's has no working day.
  owner: 'account',
  mine() {
    const { identidadActiva } = useAuthStore.getState();
    return identidadActiva !== null && identidadActiva.tipo !== 'alumno';
  },
  lane: ({ ownerEmail }) => ownerEmail.toLowerCase(),
  delay: 3000,
  firstTry: true,

  async send(pendiente, { first }) {
    await postEventoJornada({ ...pendiente.evento, online: first });
    if (ownerIsSignedIn(pendiente)) anotarEnJornada(pendiente.evento);
  },
  judge(error, _pendiente, first) {
    if (!isApiError(error) || error.sessionFailed) return undefined;
    const status = error.status ?? 0;
    if (first) return status >= 400 && status < 500 ? { type: 'refused', error } : undefined;
    // The day already stands as this tap would leave it.
    if (status === 409) return { type: 'sent' };
    return resultOf(error).type === 'refused' ? { type: 'failed', error } : undefined;
  },
  refusal: ({ evento: { tipo, horaPulsacion } }) =>
    `No se pudo registrar tu ${tipo} del ${fechaNumerica(horaPulsacion.slice(0, 10))} a las ${hhmmDesdeIso(horaPulsacion)}.`,
  onSent(sent) {
    useJornadaStore.getState().setLastFlushAt(Date.now());
    if (sent.some(({ awaited }) => !awaited)) void releerJornada();
  },
});
