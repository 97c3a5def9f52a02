/*
 * Replays a queue of an entry and an exit and checks what is left of it, depending on the server's
 * answer, the account and the active profile. The stores and the queue are real; only the posting
 * of an event is mocked.
 */
import { ApiError } from '@/shared/api/ApiError';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { jornadaGuardada, useJornadaStore } from '../store';
import { colaJornada } from './colaJornada';
import { postEventoJornada } from '../services/jornada';

jest.mock('../services/jornada', () => ({
  ...jest.requireActual('../services/jornada'),
  postEventoJornada: jest.fn(),
}));
jest.useFakeTimers();

const ANA = 'ana@faro.test';
const toque = (tipo: 'entrada' | 'salida') => ({
  evento: { clientUuid: tipo, tipo, horaPulsacion: '2026-03-10T09:00:00+01:00', online: false },
  ownerEmail: ANA,
  retries: 0,
  enqueuedAt: 0,
});

// The last column holds the `retries` of the events still queued. `[]` means both went out; `[1,
// 0]` means the entry failed once and the exit behind it was not tried.
it.each([
  ['a 409 counts as sent', ANA, 'profesor', 409, []],
  ['another refusal costs the entry an attempt, and the exit waits', ANA, 'profesor', 403, [1, 0]],
  ['a 429 costs nothing', ANA, 'profesor', 429, [0, 0]],
  ['another profile of the account sends', ANA, 'oficina', null, []],
  ["a student's profile does not", ANA, 'alumno', null, [0, 0]],
  ['nor does another account', 'otro@faro.test', 'profesor', null, [0, 0]],
])('in a replay %s', async (_caso, email, tipo, status, intentos) => {
  jest.mocked(postEventoJornada).mockImplementation(async ({ tipo: toca }) => {
    // Only the entry is refused, so an exit that overtook it would go through and be missing from
    // the list.
    if (status && toca === 'entrada') throw new ApiError('', { status, headers: {}, body: null });
  });
  // Restoring has to finish first, or the saved state could overwrite the events set below.
  await jornadaGuardada.restored();
  useAuthStore.setState({ user: { email } as never, identidadActiva: { id: 1, tipo } as never });
  useJornadaStore.setState({ pendingEventos: [toque('entrada'), toque('salida')] });
  await colaJornada.flush();
  expect(useJornadaStore.getState().pendingEventos.map(({ retries }) => retries)).toEqual(intentos);
});
