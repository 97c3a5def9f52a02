/*
 * Drives the saving of a roll and the queue behind it against mocked services, with a clock that
 * the tests move. Old rolls are put straight into the store; three seconds later a pass sends
 * those of the signed-in account through syncAsistencia, while a direct save goes through
 * postAsistenciaBatch. Two tests hold one of these answers back to see what the other path does
 * meanwhile. The rest check which rolls are sent, kept or discarded.
 */
import { act, renderHook } from '@testing-library/react-native';

import { ApiError } from '@/shared/api/ApiError';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { showToast } from '@/shared/ui/feedback/showToast';

import { useAsistenciaSync } from '../hooks/useAsistenciaSync';
import { type AccionAsistencia, useAsistenciaStore } from '../store';
import type { AlumnoSesion } from '../types';
import { colaAsistencia } from './colaAsistencia';
import { uploadEvidencia } from '../services/fotos';
import { guardarLista } from './guardarLista';
import { postAsistenciaBatch, syncAsistencia } from '../services/listas';

jest.mock('@/shared/ui/feedback/showToast');
jest.mock('@/shared/offline/hayConexion', () => ({ hayConexion: async () => true }));
jest.mock('../services/fotos');
jest.mock('../services/listas', () => ({
  ...jest.requireActual('../services/listas'),
  postAsistenciaBatch: jest.fn(),
  syncAsistencia: jest.fn(),
}));
const post = jest.mocked(postAsistenciaBatch);
const sync = jest.mocked(syncAsistencia);

const YO = 'marta@kovri.test';
const SIN_GPS = Promise.resolve(null);
const LISTA = {
  cursoId: 1,
  sesionId: 1,
  ownerEmail: YO,
  alumnos: [{ id_inscripcion: 7, estado: 'presente' } as AlumnoSesion],
};

/**
 * The capitals in the owner's email differ from the signed-in YO, yet these rolls must count as
 * that account's own: owners are compared without regard to case.
 */
const antigua = (localId: string, sesionId = 1, ownerEmail = YO.toUpperCase()): AccionAsistencia => ({
  localId,
  type: 'REGISTER_ASISTENCIA',
  payload: { cursoId: 1, sesionId, registros: [] },
  timestamp: 0,
  ownerEmail,
});
const encolar = (...pendingActions: AccionAsistencia[]) => useAsistenciaStore.setState({ pendingActions });
const enCola = () => useAsistenciaStore.getState().pendingActions.map(({ localId }) => localId);
const enviadas = () => sync.mock.calls.flatMap(([listas]) => listas.map(({ localId }) => localId));
const pasan = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/**
 * A promise that the test settles by hand. The executor runs at once, so resolve is set before it
 * is returned.
 */
function pendiente<T>() {
  let resolve!: (value: T) => void;
  return { promise: new Promise<T>((hecho) => (resolve = hecho)), resolve };
}

beforeEach(() => {
  jest.useFakeTimers();
  useAuthStore.setState({ user: { id: 3, email: YO } as never });
  post.mockReset().mockResolvedValue({ saved: 1 });
  sync.mockReset().mockImplementation(async (listas) => ({
    serverTimestamp: 1,
    processedActions: listas.map(({ localId }) => ({ localId, status: 'success' })),
  }));
});
// A pass still waiting on the fake clock could otherwise run in the next test.
afterEach(() => jest.clearAllTimers());

test('a pass that begins during a save does not send the roll that the save replaced', async () => {
  encolar(antigua('vieja'), antigua('otra sesión', 2));
  const respuesta = pendiente<{ saved: number }>();
  // Until the test answers, the save holds the turn of session 1, and the pass gets through with
  // session 2 alone.
  post.mockReturnValue(respuesta.promise);
  const guardado = guardarLista(LISTA, SIN_GPS);
  await pasan(3_000);
  expect(enviadas()).toEqual(['otra sesión']);
  respuesta.resolve({ saved: 1 });
  await Promise.all([guardado, colaAsistencia.flush()]);
  // 'vieja' left the queue with the save, so nothing of it remained to send when its turn came.
  expect([enviadas(), enCola()]).toEqual([['otra sesión'], []]);
});

test('a save waits for the pass that is on its way with a roll of its session, and for no other', async () => {
  encolar(antigua('vieja'));
  const respuesta = pendiente<Awaited<ReturnType<typeof syncAsistencia>>>();
  sync.mockReturnValue(respuesta.promise);
  await pasan(3_000);
  const guardado = guardarLista(LISTA, SIN_GPS);
  await pasan(1_000);
  // The pass holds the turn of session 1, so a second later the save has still not gone out.
  // Session 2 has a turn of its own and is answered at once.
  expect(post).not.toHaveBeenCalled();
  expect(await guardarLista({ ...LISTA, sesionId: 2 }, SIN_GPS)).toBe(1);
  // The pass fails for 'vieja', but the save that follows takes its place: one row stored and
  // nothing queued.
  respuesta.resolve({ serverTimestamp: 1, processedActions: [{ localId: 'vieja', status: 'error' }] });
  expect([await guardado, enCola()]).toEqual([1, []]);
});

// Without an answer, or when the session could not be renewed, the new roll replaces 'vieja' under
// an id that begins with asistencia-1-1-. The 429 changes nothing there, as sessionFailed is
// looked at first. A 500 is a refusal: the new roll is not kept and 'vieja' stays.
test.each([
  ['no answer', new ApiError('x', null), /^asistencia-1-1-/],
  [
    'a failed renewal',
    new ApiError('x', { status: 429, headers: {}, body: null }, { sessionFailed: true }),
    /^asistencia-1-1-/,
  ],
  ['a refusal', new ApiError('x', { status: 500, headers: {}, body: null }), /^vieja$/],
])(
  'after a save with %s the queue holds the newest roll that was not refused',
  async (_caso, error, queda) => {
    encolar(antigua('ajena', 1, 'otro@kovri.test'), antigua('vieja'));
    post.mockRejectedValue(error);
    await guardarLista(LISTA, SIN_GPS).catch(() => {});
    expect(enCola()).toEqual(['ajena', expect.stringMatching(queda)]);
  },
);

test('a roll whose owner left before its turn waits for them', async () => {
  encolar();
  // Null means queued, not sent. The pass three seconds later leaves the roll alone too, as its
  // owner is still not the one signed in.
  expect(await guardarLista({ ...LISTA, ownerEmail: 'otro@kovri.test' }, SIN_GPS)).toBeNull();
  await pasan(3_000);
  expect([post.mock.calls, enviadas(), enCola().length]).toEqual([[], [], 1]);
});

test("only the dashboard discards another account's rolls; stored evidence goes out too", async () => {
  const payload = {
    photoUri: 'file:///a.jpg',
    cursoId: 1,
    sesionId: 2,
    inscripcionId: 7,
    verificacion_pct: 90,
  };
  // The evidence carries no ownerEmail and has to go out all the same.
  encolar(antigua('ajena', 1, 'otro@kovri.test'), {
    localId: 'foto',
    type: 'UPLOAD_EVIDENCIA',
    payload,
    timestamp: 0,
  });
  // The queue's own flusher sends the photo and leaves the other account's roll where it is.
  await renderHook(() => colaAsistencia.useFlusher());
  await pasan(3_000);
  expect(uploadEvidencia).toHaveBeenCalledWith(
    expect.objectContaining({ uri: payload.photoUri }),
    1,
    2,
    7,
    90,
  );
  expect(enCola()).toEqual(['ajena']);
  // With this hook the roll is dropped and the user told how many went; the empty list of sent
  // rolls below shows that it did not reach the platform.
  await renderHook(() => useAsistenciaSync());
  await pasan(3_000);
  expect(showToast).toHaveBeenCalledWith('Se descartaron 1 registros pendientes de otra cuenta', 'info');
  expect([enviadas(), enCola()]).toEqual([[], []]);
});
