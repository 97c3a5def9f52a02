/*
 * Exercises `crearRepaso` with both platform calls mocked. Each test opens a session of two cards,
 * grades or leaves, and then checks what was sent, in which order, and what the store holds. An
 * error without a status plays the lost connection, a 404 the final refusal.
 */
import { finishFlashcardSession, type GradeFlashcard, gradeFlashcard } from '@/features/aula';
import { ApiError } from '@/shared/api/ApiError';

import { crearRepaso } from './repaso';

jest.mock('@/features/aula', () => ({ gradeFlashcard: jest.fn(), finishFlashcardSession: jest.fn() }));

// A plain function with its own counter, so `resetAllMocks` leaves it working and no two grades
// share a key.
jest.mock('@/shared/native-safe/random', () => {
  let ultimo = 0;
  return { random: { uuid: () => `uuid-${++ultimo}` } };
});

const calificar = jest.mocked(gradeFlashcard);
const cerrar = jest.mocked(finishFlashcardSession);
const SIN_RED = new ApiError('sin red', null);
/**
 * The review's `calificar` returns no promise to await; `setImmediate` fires after the queued
 * promise callbacks, so one turn lets a mocked send settle.
 */
const turno = () => new Promise(setImmediate);
const enviadas = () => calificar.mock.calls.map(([nota]: [GradeFlashcard, string]) => nota);

const carta = (pregunta_id: number) => ({ pregunta_id, enunciado: `¿${pregunta_id}?` });
const abrir = (session_id: number | null = 9, tema?: number) =>
  crearRepaso(
    { cards: [carta(1), carta(2)], session_id, categoria: 1, tema },
    (enviar) => enviar('t'),
    jest.fn(),
  );

/**
 * The turn between the grades is needed, as a grade given while another is being sent is ignored.
 * The second one also sets off the closing.
 */
async function estudiar(repaso: ReturnType<typeof abrir>) {
  repaso.calificar(3);
  await turno();
  repaso.calificar(1);
  await turno();
}

beforeEach(() => {
  jest.resetAllMocks();
  calificar.mockResolvedValue(undefined);
  cerrar.mockResolvedValue({ summary: { cards_studied: 2, accuracy_pct: 50, duration_min: 1 } });
});

test('a grade that failed is sent again with its key before the session is closed', async () => {
  calificar.mockRejectedValueOnce(SIN_RED);
  const repaso = abrir();
  await estudiar(repaso);
  // The calls are card 1, card 2 and card 1 again, so the middle one is skipped.
  const [primera, , otraVez] = enviadas();
  expect(otraVez).toEqual(primera);
  // Jest numbers calls across all mocks, which makes the two orders comparable.
  expect(calificar.mock.invocationCallOrder[2]).toBeLessThan(cerrar.mock.invocationCallOrder[0]!);
  expect(repaso.store.getState()).toMatchObject({
    fase: 'done',
    incompleto: false,
    resumen: { cards_studied: 2 },
  });
});

test('while a grade is missing the session stays open, until a retry gets it through', async () => {
  calificar.mockRejectedValue(SIN_RED);
  const repaso = abrir();
  await estudiar(repaso);
  expect(repaso.store.getState()).toMatchObject({ fase: 'done', incompleto: true });
  expect(cerrar).not.toHaveBeenCalled();
  calificar.mockResolvedValue(undefined);
  await repaso.reintentar();
  expect(repaso.store.getState().incompleto).toBe(false);
  // Both grades go out three times, when given, at closing and on the retry: six calls, but two
  // keys.
  expect(new Set(enviadas().map((nota) => nota.client_action_uuid)).size).toBe(2);
});

test('a grade that is refused for good holds nothing up', async () => {
  calificar.mockRejectedValueOnce(new ApiError('no', { status: 404, headers: {}, body: {} }));
  const repaso = abrir();
  await estudiar(repaso);
  expect(calificar).toHaveBeenCalledTimes(2);
  expect(cerrar).toHaveBeenCalledTimes(1);
});

test('leaving early sends what failed, also what fails only after leaving, and closes nothing', async () => {
  let fallar = (_: Error) => {};
  calificar.mockReturnValueOnce(new Promise((_, mal) => (fallar = mal)));
  const repaso = abrir();
  repaso.calificar(2);
  const salida = repaso.salir();
  // `salir` is already waiting for this grade, so the failure is noted before the second try.
  fallar(SIN_RED);
  await salida;
  expect(enviadas()).toHaveLength(2);
  expect(enviadas()[1]).toEqual(enviadas()[0]);
  expect(cerrar).not.toHaveBeenCalled();
});

test('a session without an id is never closed', async () => {
  const repaso = abrir(null);
  await estudiar(repaso);
  expect(enviadas()[0]).toMatchObject({ session_id: null });
  expect(cerrar).not.toHaveBeenCalled();
  expect(repaso.store.getState()).toMatchObject({ fase: 'done', incompleto: false, resumen: null });
});
