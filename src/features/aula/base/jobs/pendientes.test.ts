import { ApiError } from '@/shared/api/ApiError';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { finishFlashcardSession, gradeFlashcard } from '../services/flashcards';
import { cerrarRepaso, entregarNota, enviarPendientes, faltaDeRepaso } from './pendientes';

jest.mock('../services/flashcards', () => ({ gradeFlashcard: jest.fn(), finishFlashcardSession: jest.fn() }));
jest.mock('./studentToken', () => ({
  conToken: () => (enviar: (token: string) => Promise<unknown>) => enviar('t'),
}));

const calificar = jest.mocked(gradeFlashcard);
const cerrar = jest.mocked(finishFlashcardSession);
const SIN_RED = new ApiError('sin red', null);
const RESUMEN = { summary: { cards_studied: 2, accuracy_pct: 50, duration_min: 1 } };

const nota = (client_action_uuid: string, session_id = 9) => ({
  pregunta_id: 1,
  categoria_id: 1,
  grade: 3,
  session_id,
  client_action_uuid,
});
const trabajarComo = (id: number) => useAuthStore.setState({ identidadActiva: { id } as never });
const enviadas = () => calificar.mock.calls.map(([una]) => una.client_action_uuid);

beforeEach(() => {
  jest.useFakeTimers();
  jest.resetAllMocks();
  cerrar.mockResolvedValue(RESUMEN);
  useAuthStore.setState({ user: { id: 1, email: 'alumna@kovri.test' } });
  trabajarComo(6);
});

test('a review stays open until the platform has every grade, each under its own key', async () => {
  calificar.mockRejectedValue(SIN_RED);
  await entregarNota(nota('a'));
  await entregarNota(nota('b'));
  expect(await cerrarRepaso(9)).toMatchObject({ type: 'waiting' });
  expect(cerrar).not.toHaveBeenCalled();
  expect(faltaDeRepaso(9)).toBe(true);

  calificar.mockReset().mockResolvedValue(undefined);
  expect(await cerrarRepaso(9)).toEqual({ type: 'sent', answer: RESUMEN });
  expect(enviadas()).toEqual(['a', 'b']);
  expect(cerrar).toHaveBeenCalledTimes(1);
  expect(faltaDeRepaso(9)).toBe(false);
});

test('what one identity did is never sent as another', async () => {
  calificar.mockRejectedValueOnce(SIN_RED);
  await entregarNota(nota('c', 10));
  await enviarPendientes();
  trabajarComo(7);
  await enviarPendientes();
  expect(enviadas()).toEqual(['c']);
  trabajarComo(6);
  await enviarPendientes();
  expect(enviadas()).toEqual(['c', 'c']);
});
