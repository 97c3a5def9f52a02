/*
 * Runs a review of two cards against a mocked platform, checking that a double tap counts once and
 * that a session without an id finishes without being closed.
 */
import { cerrarRepaso, entregarNota, enviarPendientes } from '@/features/aula/base';

import { crearRepaso } from './repaso';

jest.mock('@/features/aula/base', () => ({
  cerrarRepaso: jest.fn(async () => ({ type: 'refused' })),
  entregarNota: jest.fn(async () => ({ type: 'sent' })),
  enviarPendientes: jest.fn(async () => {}),
  // Nothing is reported as missing, which is what lets `incompleto` end up false.
  faltaDeRepaso: () => false,
}));

const carta = (pregunta_id: number) => ({
  pregunta_id,
  enunciado: `¿${pregunta_id}?`,
  tema_nombre: null,
  imagen_url: null,
  respuesta_correcta: null,
  explicacion: null,
});

test('a card takes one grade, however often a button is tapped; a session without an id is not closed', async () => {
  const repaso = crearRepaso({ cards: [carta(1), carta(2)], session_id: null, categoria: 1 });
  // The first call sets `enviando` before it awaits anything, so the second finds it set and
  // returns. Grade 1 is dropped.
  await Promise.all([repaso.calificar(3), repaso.calificar(1)]);
  expect(repaso.store.getState()).toMatchObject({ fase: 'studying', actual: 1, revelada: false });
  // This is the last card, so grading it also runs the finish.
  await repaso.calificar(2);
  expect(
    jest.mocked(entregarNota).mock.calls.map(([{ pregunta_id, grade }]) => [pregunta_id, grade]),
  ).toEqual([
    [1, 3],
    [2, 2],
  ]);
  expect(repaso.store.getState()).toMatchObject({ fase: 'done', incompleto: false });
  expect(enviarPendientes).toHaveBeenCalled();
  expect(cerrarRepaso).not.toHaveBeenCalled();
});
