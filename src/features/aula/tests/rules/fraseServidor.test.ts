/*
 * Checks that an empty field gives way to the next, and that a one-word code or a missing body
 * gives the default sentence.
 */
import { ApiError } from '@/shared/api/ApiError';

import { fraseServidor } from './fraseServidor';

test.each([
  [{ mensaje: '', error: 'El centro ha cerrado el test.' }, 'El centro ha cerrado el test.'],
  [{ error: 'test_cerrado' }, 'No se pudo.'],
  [null, 'No se pudo.'],
])('a refusal with %j says "%s"', (body, texto) => {
  const error = new ApiError('no', body && { status: 409, headers: {}, body });
  expect(fraseServidor(error, ['mensaje', 'error'], 'No se pudo.')).toBe(texto);
});
