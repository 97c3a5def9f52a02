/*
 * Checks which text a failed registration shows for known, unknown and malformed answers.
 */
import { ApiError } from '@/shared/api/ApiError';

import { friendlyError } from './registro';

// 'constructor' exists on every plain object by inheritance, so it must not pass for a known error
// code.
test.each([
  [{ error: 'email_invalido', message: 'bad email' }, 'El email no tiene un formato válido.'],
  [{ error: 'constructor', message: 'Registro cerrado' }, 'Registro cerrado'],
  [{ error: 'otro', message: '  ' }, 'Inténtalo de nuevo.'],
  [{ message: 7 }, 'Inténtalo de nuevo.'],
  [null, 'Inténtalo de nuevo.'],
])('the answer %j reads "%s"', (body, texto) => {
  expect(friendlyError(new ApiError('Fallo', body && { status: 400, headers: {}, body }))).toBe(texto);
});
