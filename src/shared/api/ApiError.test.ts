/*
 * Checks which texts `errorField` finds in a refusal's body, object or not.
 */
import { ApiError, errorField } from './ApiError';

// An empty `error` reads as null; `mensaje` beats `message` because it is asked for first.
it.each([
  [{ error: 'sin_saldo', message: 'No queda saldo' }, 'sin_saldo', 'No queda saldo'],
  [{ error: '', mensaje: 'Ha caducado', message: 'Expired' }, null, 'Ha caducado'],
  ['<html>', null, null],
  [null, null, null],
])('reads the fields of %j', (body, code, sentence) => {
  const error = new ApiError('x', { status: 409, headers: {}, body });
  expect([errorField(error, 'error'), errorField(error, 'mensaje', 'message')]).toEqual([code, sentence]);
});
